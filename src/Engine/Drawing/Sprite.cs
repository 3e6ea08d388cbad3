using System.Numerics;

namespace Engine;

/// <summary>A named part of a picture. What its borders cut off keeps its shape when the rest is stretched.</summary>
/// <param name="Place">In pixels, from the picture's top left.</param>
/// <param name="Borders">Left, top, right, bottom.</param>
public sealed record Sprite(string Name, Picture Picture, Area Place, Vector4 Borders = default)
{
    static Sprite() => AssetStore.Register("icons", "", source =>
        source.Store.Atlas.Find(source.Name) ?? throw new InvalidDataException("ui.json doesn't list it"));

    /// <summary>For areas of one colour. It lies in one picture with the icons and letters.</summary>
    public static Sprite White => Host.Current.Assets.Atlas.White;

    public Vector2 Size => Place.Size;
}
