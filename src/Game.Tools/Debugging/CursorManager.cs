using Engine;

namespace Game.Tools;

/// <summary>Replaces the system cursor by a sprite that is part of the frame, so that captures show it. Its hot spot is the top left corner.</summary>
internal sealed class CursorManager : Canvas
{
    private const float CursorSize = 96;

    private readonly Image _cursor;

    public CursorManager(Sprite cursorTex)
    {
        Order = int.MaxValue;
        HitTest = HitTestMode.None;
        _cursor = Add(new Image { Sprite = cursorTex, Size = new(CursorSize), Anchor = Anchor.BottomLeft with { Pivot = new(0, 1) } });
    }

    /// <summary>Applies the cursor again.</summary>
    public void Curse() => Desktop.SetCursorVisible(false);

    protected override void OnEnabled() => Curse();

    protected override void OnDisabled() => Desktop.SetCursorVisible(true);

    protected override void LateUpdate() => _cursor.Position = Input.Pointer.Position;
}
