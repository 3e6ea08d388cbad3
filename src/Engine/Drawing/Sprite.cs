using System.Numerics;

namespace Engine;

/// <summary>A named region of a texture, optionally with nine-slice borders.</summary>
/// <param name="SourceRect">In pixels, from the texture's top left.</param>
/// <param name="Borders">Nine-slice borders: left, top, right, bottom.</param>
/// <param name="Trimmed">Transparent edges that the texture doesn't hold: left, top, right, bottom. A sliced sprite has none.</param>
public sealed record Sprite(string Name, Texture Texture, Rect SourceRect, Vector4 Borders = default, Vector4 Trimmed = default)
{
    static Sprite() => AssetStore.Register("icons", "", source =>
        source.Store.Atlas.Find(source.Name) ?? throw new InvalidDataException("the sprite is not in the atlas"));

    /// <summary>For solid fills. Shares the atlas with icons and glyphs, so it doesn't break a batch.</summary>
    public static Sprite White => Host.Current.Assets.Atlas.White;

    /// <summary>With the trimmed edges.</summary>
    public Vector2 Size { get; } = SourceRect.Size + new Vector2(Trimmed.X + Trimmed.Z, Trimmed.Y + Trimmed.W);

    /// <summary>Where to draw <see cref="SourceRect"/> within the whole sprite, as fractions of its size from the bottom left.</summary>
    public Rect VisiblePart { get; } = Trimmed == default ? Rect.Unit : new(
        Trimmed.X / (Trimmed.X + SourceRect.Width + Trimmed.Z), Trimmed.W / (Trimmed.Y + SourceRect.Height + Trimmed.W),
        SourceRect.Width / (Trimmed.X + SourceRect.Width + Trimmed.Z), SourceRect.Height / (Trimmed.Y + SourceRect.Height + Trimmed.W));
}
