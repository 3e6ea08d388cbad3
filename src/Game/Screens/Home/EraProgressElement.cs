/*
 * Draws one step of a level strip from a level number and a status. The constructor adds every
 * part once, and Init then picks the hexagon and switches the extras on or off, so one element can
 * be reused for other levels. HardEraProgressLabel does so on each refresh. Tint overrides the
 * hexagon alone and lasts until Init runs again.
 */
using Engine;
using Game.Ui;

namespace Game.Screens;

/// <summary>One level of a progress strip: a hexagon with its number or the boss's head.</summary>
public sealed class EraProgressElement : Element
{
    private readonly Kit.Glow _currentLevelIndicator = new(230, 0.9f) { Color = Kit.Gold, Components = [new ScaleUpAndDown { ScaleMultiplier = 1.2f }] };
    private readonly Kit.Icon _statusImage = new("hex_next", 104);
    private readonly Kit.Icon _completedIndicator = new("tick", 50) { Position = new(32, -32) };
    private readonly Kit.Icon _bossIcon = new("BossHeadCracked", 70);
    private readonly Kit.Text _text = new(size: 50) { Size = new(72, 64) };

    public EraProgressElement()
    {
        Size = new(104);
        HitTest = HitTestMode.None;
        Children = [_currentLevelIndicator, _statusImage, _text, _completedIndicator, _bossIcon];
    }

    public int Level { get; private set; }

    public EraProgressStatus Status { get; private set; }

    public void Init(int level, EraProgressStatus status)
    {
        Level = level;
        Status = status;
        // A caller that wants the element hidden must deactivate it after this call.
        Active = true;
        _statusImage.SetSprite(Assets.Get<Sprite>(status switch
        {
            EraProgressStatus.Completed => "hex_done",
            EraProgressStatus.Current => "hex_now",
            EraProgressStatus.Boss => "hex_boss",
            _ => "hex_next",
        }));
        // Undoes an earlier Tint, which would otherwise colour the new sprite.
        _statusImage.Color = Color.White;
        _text.Write($"{level}");
        // The boss's head takes the place of the number.
        _text.Active = status != EraProgressStatus.Boss;
        _currentLevelIndicator.Active = status == EraProgressStatus.Current;
        _completedIndicator.Active = status == EraProgressStatus.Completed;
        _bossIcon.Active = status == EraProgressStatus.Boss;
    }

    /// <summary>Replaces the status hexagon with a plain one in a colour, until the next <see cref="Init"/>.</summary>
    public void Tint(Color color)
    {
        // Number, tick, glow and Status stay as the last Init left them.
        _statusImage.SetSprite(Assets.Get<Sprite>("hex_plain"));
        _statusImage.Color = color;
    }
}
