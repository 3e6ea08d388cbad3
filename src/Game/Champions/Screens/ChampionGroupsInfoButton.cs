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
    private int _lastDisplayedCount;
    private Sequence _levelUpSequence;

    public ChampionGroupsInfoButton(ChampionsTab tab)
        : base(UIColor.Purple)
    {
        Active = Save.GetUnlockedSlotCount() > 1;
        this.AddChildren(_icon, _star, _dot);
        Clicked += () =>
        {
            _dot.Active = false;
            tab.GetDialog<ChampionGroupsInfoDialog>().Init();
        };
    }

    public void Refresh(bool isAnimated)
    {
        bool isShown = Save.GetUnlockedSlotCount() > 1;
        _dot.Active = isShown && (_dot.Active || !Active);
        Active = isShown;
        int count = Save.GetMaximumActiveGroupCount();
        if (isAnimated && count > 1 && count > _lastDisplayedCount)
        {
            _levelUpSequence.Complete();
            _levelUpSequence = Sequence.Of(this)
                .Append(_star.FadeTo(1, 0.4f).From(0).Ease(Ease.InQuint))
                .Join(_star.ScaleTo(1, 0.4f).From(4).Ease(Ease.InQuint))
                .Append(_star.FadeTo(0, 0.1f))
                .Join(_icon.Punch(TransformChannel.Scale, new Vector3(0.3f), 0.2f));
        }

        _lastDisplayedCount = count;
        _icon.SetSprite(Config.TryGetChampionGroupStatData(count, out var tier) ? tier.Icon : Assets.Get<Sprite>("group_none"));
    }
}
