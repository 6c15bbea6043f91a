package com.tolvane.vesk.screens;

import android.app.Activity;
import android.content.Intent;
import android.net.Uri;
import android.os.Bundle;

/** The app's own way to Entry: it asks here for the last request, or leaves the answer for the app named by "data". */
public class Channel extends Activity {
  @Override
  protected void onCreate(Bundle savedState) {
    super.onCreate(savedState);
    Uri caller = getIntent().getData();
    if (caller == null) {
      Intent request = Entry.lastRequest();
      setResult(request == null ? RESULT_CANCELED : RESULT_OK, request);
    } else {
      Intent answer = new Intent().putExtras(getIntent());
      setResult(Entry.answer(caller.getSchemeSpecificPart(), answer) ? RESULT_OK : RESULT_CANCELED);
    }
    finish();
  }
}
