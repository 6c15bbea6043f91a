package com.tolvane.vesk.screens;

import android.app.Activity;
import android.app.ActivityManager;
import android.content.Intent;
import android.net.Uri;
import android.os.Bundle;

/**
 * Where other apps come in. It opens the app. Where one of them waits for an answer, it then lies unseen over that
 * app's screen: Android hands an answer on only from there.
 */
public class Entry extends Activity {
  /** All that is read of what comes along: unpacking something hostile could crash the app. */
  private static final String[] KNOWN = {
    "requester_bundle_id", "renew_cookies", "renew_token", "AUTHORIZE_AGAIN_REQUEST_KEY", "APP_BUNDLE_NAME_KEY"
  };

  private static Entry last;

  /** Who waits for an answer. Android names it, so no app can claim to be another. Null where none waits. */
  private String caller;

  private Bundle request;
  private boolean wasLeft;

  @Override
  protected void onCreate(Bundle savedState) {
    super.onCreate(savedState);
    // Android had closed this screen, and now the user has come back to it without an answer.
    if (savedState != null) {
      last = null;
      finish();
      return;
    }
    request = readRequest(getIntent());
    if (request.isEmpty()) {
      openApp(new Intent(Intent.ACTION_MAIN).addCategory(Intent.CATEGORY_LAUNCHER));
      finish();
      return;
    }
    if (last != null) last.finish();
    last = this;
    caller = getCallingPackage();
    openApp(new Intent(Intent.ACTION_VIEW, Uri.parse(getPackageName() + "://companion")));
    if (caller == null) finish();
  }

  private void openApp(Intent intent) {
    intent.setClassName(this, getPackageName() + ".MainActivity");
    startActivity(intent.addFlags(Intent.FLAG_ACTIVITY_NEW_TASK));
  }

  private static Bundle readRequest(Intent intent) {
    Bundle request = new Bundle();
    for (String name : KNOWN) {
      try {
        Object value = intent.hasExtra(name) ? intent.getExtras().get(name) : null;
        if (value instanceof String) request.putString(name, (String) value);
        if (value instanceof Boolean) request.putBoolean(name, (Boolean) value);
      } catch (RuntimeException unreadable) {
        // What nobody can read asks for nothing.
      }
    }
    return request;
  }

  @Override
  protected void onPause() {
    super.onPause();
    wasLeft = true;
  }

  /** The user has come back without an answer. Ending here tells the other app so, and uncovers its screen. */
  @Override
  protected void onResume() {
    super.onResume();
    if (wasLeft) finish();
  }

  /** What was asked last. Nothing when the app that asked has given up. */
  static Intent lastRequest() {
    Entry entry = last;
    if (entry == null || (entry.caller != null && entry.isFinishing())) return null;
    // What nobody waits for is told once.
    if (entry.caller == null) last = null;
    return new Intent().putExtras(entry.request).putExtra("caller", entry.caller);
  }

  /** Hands the answer to the app that waits, and brings the user back there. */
  static boolean answer(String caller, Intent answer) {
    Entry entry = last;
    if (entry == null || entry.isFinishing() || !caller.equals(entry.caller)) return false;
    last = null;
    // Ask this first: if Android has closed the screen meanwhile, it belongs to no task once it has ended.
    int task = entry.getTaskId();
    entry.setResult(RESULT_OK, answer);
    entry.finish();
    entry.getSystemService(ActivityManager.class).moveTaskToFront(task, 0);
    return true;
  }
}
