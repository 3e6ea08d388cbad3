using Engine;

namespace Game;

/// <summary>A dialog over a page, opened as its owner does it.</summary>
internal sealed class GalleryDialog(DialogBase dialog) : Canvas
{
    protected override void OnCreated() => Add(new Kit.Page("PAGE"));

    protected override void OnFirstFrame()
    {
        Add(dialog);
        dialog.Init();
    }
}
