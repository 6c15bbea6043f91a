#!/usr/bin/env bash
# Generates the native projects in a folder of their own and checks what the configuration must have put there.
set -euo pipefail
root=$(cd "$(dirname "$0")/.." && pwd)
work=$(mktemp -d)
trap 'rm -rf "$work"' EXIT
cd "$root"
git ls-files -co --exclude-standard -z | xargs -0 cp --parents -t "$work"
ln -s "$root/node_modules" "$work/node_modules"
cd "$work"
CI=1 npx expo prebuild --no-install "$@"
grep -q 'getMainComponentName(): String = "plenarmobile"' -r android/app/src/main/java
grep -q 'useSQLCipher=true' android/gradle.properties
manifest=android/app/src/main/AndroidManifest.xml
grep -q 'android.permission.REQUEST_INSTALL_PACKAGES' $manifest
grep -q '"android.permission.SYSTEM_ALERT_WINDOW" tools:node="remove"' $manifest
grep -q 'URLCache.shared.diskCapacity = 0' ios/*/AppDelegate.swift
# Without this every other app looks as if it were not installed.
tr -d '\n ' < $manifest | grep -q '<queries>.*<intent><actionandroid:name="android.intent.action.MAIN"/><categoryandroid:name="android.intent.category.LAUNCHER"/></intent>.*</queries>'
# Other apps start Entry, which then opens MainActivity by its name.
screens=$(tr -d '\n' < $manifest | sed 's/> *</></g')
grep -q '<activity android:name="com.tolvane.vesk.screens.Entry" android:exported="true"[^>]*><intent-filter><action android:name="android.intent.action.MAIN"/><category android:name="android.intent.category.INFO"/></intent-filter></activity>' <<< "$screens"
for name in Channel Start Save; do grep -q "<activity android:name=\"com.tolvane.vesk.screens.$name\" android:exported=\"false\"" <<< "$screens"; done
grep -q 'android.permission.REORDER_TASKS' $manifest
grep -q 'host == "companion") setIntent(intent)' android/app/src/main/java/com/tolvane/vesk/vantor/debug/MainActivity.kt
test -f android/app/src/main/java/com/tolvane/vesk/screens/Entry.java
