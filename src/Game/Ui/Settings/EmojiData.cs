using System.Numerics;
using Engine;

namespace Game;

/// <summary>An icon of the texts, to be shown as an image too.</summary>
/// <param name="TextureOffset">Where it lies in its picture, as shares of that.</param>
public sealed record EmojiData(Sprite Sprite, Vector2 TextureOffset);
