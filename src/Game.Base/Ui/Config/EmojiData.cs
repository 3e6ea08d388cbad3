using System.Numerics;
using Engine;

namespace Game.Ui;

/// <summary>A rich-text icon, for use as an image.</summary>
/// <param name="TextureOffset">The sprite's position in its texture, in normalized coordinates.</param>
public sealed record EmojiData(Sprite Sprite, Vector2 TextureOffset);
