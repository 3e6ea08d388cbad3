using System.Globalization;
using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Tools;

/// <summary>Shifts the textures of a showcase copy to one atlas cell, and puts that offset on the clipboard when clicked.</summary>
internal sealed class AtlasOffsetCopier : Component
{
    public static readonly Layer PickLayer = Layer.Named("Showcase");

    private Vector2 _atlasOffset;

    public void Init(Vector2 offset)
    {
        _atlasOffset = offset;
        List<ModelView> views = [];
        Object.FindAllInTree(views);
        views.ForEach(view => view.TilingAndOffset = new(1, 1, offset.X, offset.Y));
        Object.Layer = PickLayer;
        Object.Add(new BoxCollider { Size = Object.GetLocalBoundsForObject().Size });
    }

    public void CopyOffset()
    {
        string text = string.Create(CultureInfo.InvariantCulture, $"({_atlasOffset.X:F2}, {_atlasOffset.Y:F2})");
        text.CopyToClipboard();
        Log.Trace($"Copied to clipboard: {text}");
    }
}
