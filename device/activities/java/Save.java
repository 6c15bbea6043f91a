package com.tolvane.vesk.screens;

import android.app.Activity;
import android.content.ActivityNotFoundException;
import android.content.Intent;
import android.net.Uri;
import android.os.Bundle;
import java.io.IOException;
import java.io.InputStream;
import java.io.OutputStream;

/** Asks the user where a copy of the file named by "data" should stay, and puts it there. */
public class Save extends Activity {
  @Override
  protected void onCreate(Bundle savedState) {
    super.onCreate(savedState);
    if (savedState != null) return;
    Intent question = new Intent(Intent.ACTION_CREATE_DOCUMENT).addCategory(Intent.CATEGORY_OPENABLE);
    question.setType(getIntent().getType());
    question.putExtra(Intent.EXTRA_TITLE, getIntent().getData().getLastPathSegment());
    try {
      startActivityForResult(question, 0);
    } catch (ActivityNotFoundException nobody) {
      end(RESULT_FIRST_USER);
    }
  }

  @Override
  protected void onActivityResult(int request, int result, Intent place) {
    if (result != RESULT_OK) end(RESULT_CANCELED);
    else end(copy(getIntent().getData(), place.getData()) ? RESULT_OK : RESULT_FIRST_USER);
  }

  private void end(int result) {
    setResult(result);
    finish();
  }

  private boolean copy(Uri file, Uri place) {
    try (InputStream from = getContentResolver().openInputStream(file);
        OutputStream to = getContentResolver().openOutputStream(place)) {
      byte[] part = new byte[65536];
      for (int size = from.read(part); size > 0; size = from.read(part)) to.write(part, 0, size);
      return true;
    } catch (IOException | RuntimeException refused) {
      return false;
    }
  }
}
