using Engine;

namespace Game.Core;

public static class ClipboardExtension
{
    public static void CopyToClipboard(this string text) => Desktop.Clipboard = text;
}
