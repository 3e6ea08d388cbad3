using System.Numerics;

namespace Engine;

/// <summary>A named region of a texture, optionally with nine-slice borders.</summary>
/// <param name="SourceRect">In pixels, from the texture's top left.</param>
/// <param name="Borders">Nine-slice borders: left, top, right, bottom.</param>
public sealed record Sprite(string Name, Texture Texture, Rect SourceRect, Vector4 Borders = default)
{
    static Sprite() => AssetStore.Register("icons", "", source =>
        source.Store.Atlas.Find(source.Name) ?? throw new InvalidDataException("the sprite is not in the atlas"));

    /// <summary>For solid fills. Shares the atlas with icons and glyphs, so it doesn't break a batch.</summary>
    public static Sprite White => Host.Current.Assets.Atlas.White;

    public Vector2 Size => SourceRect.Size;
}
