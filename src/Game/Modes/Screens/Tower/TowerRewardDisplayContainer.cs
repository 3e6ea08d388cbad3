using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>A floor's rewards, marked with the pet monthly card's bonus while the card is active.</summary>
public sealed class TowerRewardDisplayContainer : RewardDisplayContainer
{
    private readonly List<Element> _cardViews = [];

    protected override void PopulateRewardDisplayViews(List<CurrencyModification> currencies)
    {
        base.PopulateRewardDisplayViews(currencies);
        if (!TowerConfig.IsPetMonthlyCardActive)
        {
            return;
        }

        string cardIcon = StringUtils.SpriteName("PetMonthlyCardNoTitle");
        var label = new Kit.Text($"{cardIcon} Monthly Card Active", 44) { Anchor = Anchor.Bottom, Position = new(0, -84), Size = new(800, 64), Color = Kit.Gold };
        _cardViews.Add(Add(label));
        foreach (var view in RewardDisplayViews.Values)
        {
            var badge = view.Add(new DiscountBadgeLabel(104) { Anchor = Anchor.TopRight, Position = new Vector2(26) });
            badge.Init([$"x{TowerConfig.Current.PetMonthlyCardRewardMultiplier}\n{StringUtils.SizeByPercentage("value", 70)}", cardIcon], UIColor.Orange);
            _cardViews.Add(badge);
        }
    }

    protected override void ClearRewardDisplayViews()
    {
        _cardViews.ForEach(static view => view.DestroyNow());
        _cardViews.Clear();
        base.ClearRewardDisplayViews();
    }
}
