using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>Shows the best group's bonus tier once a second slot is open, and opens the list of all tiers.</summary>
public sealed class ChampionGroupsInfoButton : Kit.Button
{
    private readonly Kit.Icon _icon = new("group_none", 66) { Position = new(0, 5) };
    private readonly Kit.Icon _star = new("star", 70) { Position = new(0, 5), Alpha = 0 };
    private readonly Kit.NotificationDot _dot = new(44) { Anchor = Anchor.TopRight, Position = new(12, 12), Active = false };
    private int _slotCount, _lastDisplayedCount;
    private Sequence _levelUpSequence;

    public ChampionGroupsInfoButton(ChampionsTab tab)
        : base(UIColor.Purple)
    {
        _slotCount = Save.GetUnlockedSlotCount();
        Active = _slotCount > 1;
        this.AddChildren(_icon, _star, _dot);
        Clicked += () =>
        {
            _dot.Active = false;
            tab.GetDialog<ChampionGroupsInfoDialog>().Init();
        };
    }

    public void Refresh(bool isAnimated)
    {
        int slots = Save.GetUnlockedSlotCount();
        if (slots != _slotCount)
        {
            _dot.Active = _slotCount <= 1 && slots > 1;
            Active = slots > 1;
            _slotCount = slots;
        }

        int count = Save.GetMaximumActiveGroupCount();
        if (isAnimated && count > 1 && count > _lastDisplayedCount)
        {
            _levelUpSequence.Kill();
            _levelUpSequence = Sequence.Of(this)
                .Append(_star.FadeTo(1, 0.4f).From(0).Ease(Ease.InQuint))
                .Join(_star.ScaleTo(1, 0.4f).From(4).Ease(Ease.InQuint).OnComplete(RefreshIcon))
                .Append(_icon.Punch(TransformChannel.Scale, new Vector3(0.3f), 0.2f));
        }
        else if (count != _lastDisplayedCount)
        {
            _levelUpSequence.Kill();
            RefreshIcon();
        }

        _lastDisplayedCount = count;
    }

    private void RefreshIcon()
    {
        _star.Alpha = 0;
        _icon.SetSprite(Config.TryGetChampionGroupStatData(Save.GetMaximumActiveGroupCount(), out var tier) ? tier.Icon : Assets.Get<Sprite>("group_none"));
    }
}
