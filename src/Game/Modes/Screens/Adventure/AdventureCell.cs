using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>One level of an adventure strip: its hexagon, with its reward below.</summary>
public sealed class AdventureCell : Element
{
    private const float HexagonScale = 1.4f, CurrentScale = 1.65f, PulseScale = 1.05f;

    private readonly EraProgressElement _hexagon = new();
    private readonly Kit.Text _reward = new(size: 40) { Position = new(0, -118), Size = new(196, 56) };
    private readonly Kit.Tag _marker = new(Data.UIColor.Red, "", 24) { Position = new(0, 76) };
    private Tween _pulse;

    public AdventureCell() => (HitTest, Children) = (HitTestMode.None, [_hexagon, _reward, _marker]);

    public EraProgressStatus Status => _hexagon.Status;

    public int Level => _hexagon.Level;

    public string RewardText => _reward.Text;

    /// <param name="isNext">True for the level that the play button enters; it pulses.</param>
    /// <param name="marker">A red tag above the hexagon; empty for none.</param>
    public void Init(int level, EraProgressStatus status, string reward, bool isNext, string marker = "")
    {
        _hexagon.Init(level, status);
        (_reward.Text, _reward.Color) = status == EraProgressStatus.Completed ? ("Completed", Kit.Lime) : (reward, Color.White);
        (_marker.Text, _marker.Active) = (marker, marker.Length > 0);
        _pulse.Kill();
        _hexagon.LocalScale = new Vector3(isNext ? CurrentScale : HexagonScale);
        if (isNext)
        {
            _pulse = _hexagon.ScaleTo(CurrentScale * PulseScale, 1).Ease(Ease.InOutSine).Loop(-1, LoopMode.Yoyo);
        }
    }
}
