using System.Numerics;
using Engine;
using Game.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>One level of an adventure strip: its hexagon, with its reward below.</summary>
public sealed class AdventureCell : Element
{
    private const float HexagonScale = 1.4f, CurrentScale = 1.65f, PulseScale = 1.05f;

    private readonly EraProgressElement _hexagon = new();
    private readonly Kit.Panel _rewardBackground = new("tag_blue") { Position = new(0, -126), Size = new(196, 84) };
    private readonly Kit.Text _reward = new(size: 40) { Size = new(176, 50) };
    private readonly Kit.Text _rewardHeading = new("REWARD", 26) { Position = new(0, -104), Size = new(196, 34) };
    private readonly Kit.Text _eraName = new(size: 28) { Position = new(0, 102), Size = new(196, 40) };
    private readonly Kit.Tag _marker = new(Data.UIColor.Red, "", 27) { Position = new(0, -56) };
    private Tween _pulse;

    public AdventureCell()
    {
        HitTest = HitTestMode.None;
        Children = [_hexagon, _rewardBackground, _eraName, _rewardHeading, _reward, _marker];
    }

    public EraProgressStatus Status => _hexagon.Status;

    public int Level => _hexagon.Level;

    /// <param name="isNext">True for the level that the play button enters; it pulses.</param>
    /// <param name="marker">A red tag across the hexagon; empty for none.</param>
    public void Init(int level, EraProgressStatus status, string reward, bool isNext, string marker = "")
    {
        _hexagon.Init(level, status);
        bool isCompleted = status == EraProgressStatus.Completed;
        _reward.Text = isCompleted ? "Completed" : reward;
        _reward.Position = new(0, isCompleted ? -122 : -138);
        _rewardHeading.Active = !isCompleted;
        _rewardBackground.Color = Color.White;
        _rewardBackground.Sprite = Kit.ColoredSprite("tag", status switch
        {
            EraProgressStatus.Completed => Data.UIColor.Green,
            EraProgressStatus.Current => Data.UIColor.Orange,
            EraProgressStatus.Boss => Data.UIColor.Red,
            _ => Data.UIColor.Blue,
        });
        _marker.Text = marker;
        _marker.Active = marker.Length > 0;
        _pulse.Kill();
        _hexagon.LocalScale = new Vector3(isNext ? CurrentScale : HexagonScale);
        if (isNext)
        {
            _pulse = _hexagon.ScaleTo(CurrentScale * PulseScale, 1).Ease(Ease.InOutSine).Loop(-1, LoopMode.Yoyo);
        }
    }

    /// <summary>Names the level's era and colours the hexagon and the reward for it. Call after <see cref="Init"/>.</summary>
    public void ShowEra(string name, Color color)
    {
        _eraName.Text = name;
        if (Status != EraProgressStatus.Completed)
        {
            _hexagon.Tint(color);
            _rewardBackground.Sprite = Kit.ColoredSprite("tag", Data.UIColor.Grey);
            _rewardBackground.Color = color;
        }
    }
}
