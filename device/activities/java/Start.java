package com.tolvane.vesk.screens;

import android.app.Activity;
import android.content.ActivityNotFoundException;
import android.content.Intent;
import android.os.Bundle;

/** Starts the app named by "data" as its icon does, with what came along, and tells whether that was possible. */
public class Start extends Activity {
  @Override
  protected void onCreate(Bundle savedState) {
    super.onCreate(savedState);
    setResult(start(getIntent()) ? RESULT_OK : RESULT_CANCELED);
    finish();
  }

  private boolean start(Intent order) {
    Intent app = getPackageManager().getLaunchIntentForPackage(order.getData().getSchemeSpecificPart());
    if (app == null) return false;
    try {
      startActivity(app.putExtras(order));
      return true;
    } catch (ActivityNotFoundException | SecurityException refused) {
      return false;
    }
  }
}
