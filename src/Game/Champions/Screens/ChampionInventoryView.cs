using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>A champion's card. Its bar counts shards, or unlock tokens for the next champion; other locked ones show their diamond price.</summary>
public sealed class ChampionInventoryView : Element
{
    private static readonly Color _lockedTint = new(0.5f, 0.5f, 0.5f);

    private readonly Kit.Card _card = new();
    private readonly Kit.Text _price = new Kit.Text(size: 36).CenterAt(Kit.Card.Width / 2, Kit.Card.Height - 42, 280, 46);
    private readonly Kit.NotificationDot _unlockableDot = new();
    private Sequence _entrance;
    private Tween _pulse;

    public ChampionInventoryView(Champion champion, ChampionsTab tab)
    {
        Champion = champion;
        Name = $"{champion.ChampionType} Inventory View";
        Size = new(Kit.Card.Width, Kit.Card.Height);
        Add(_card).Add(_price);
        _card.Add(_unlockableDot);
        if (Config.TryGetChampionGroupProperties(champion.ChampionGroup, out var group))
        {
            _card.Add(new Kit.Icon("group_none", 58).CenterAt(46, 46)).SetSprite(group.Sprite);
        }

        _card.Clicked += () =>
        {
            tab.ChampionViewClicked(champion.ChampionType);
            OmbreluxLogger.Current.ChampionInventoryViewClicked(champion.ChampionType);
        };
    }

    public Champion Champion { get; }

    public Button Button => _card;

    public bool IsChampionUnlocked => Save.IsChampionUnlocked(Champion.ChampionType);

    public void Refresh()
    {
        var type = Champion.ChampionType;
        _card.Show(Champion.Rarity.UiColor, Champion.Sprite, Champion.Name, level: Save.GetChampionLevel(type));
        _card.Color = _card.PictureTint = IsChampionUnlocked ? Color.White : _lockedTint;
        _card.IsEquipped = Save.IsChampionActive(type);
        _unlockableDot.Active = IsNextToUnlock(Champion) && Save.IsAnyChampionUnlockable();
        _price.Text = "";
        if (!Remote.TryGetChampionUnlockPrice(type, out float tokens))
        {
            return;
        }

        if (Save.IsChampionMaxLevel(type))
        {
            _price.Text = "Max Level".Color(Kit.Gold);
        }
        else if (IsChampionUnlocked)
        {
            ShowCount(Champion.ShardType, GetLevelUpShardPrice(Champion));
            _card.CanUpgrade = Save.CanLevelUp(type);
        }
        else if (IsNextToUnlock(Champion))
        {
            ShowCount(CurrencyType.ChampionUnlockToken, tokens);
            _card.CanUpgrade = false;
        }
        else
        {
            _price.Text = BalanceFormatter.FormatCurrency(tokens * Remote.data.UnlockTokenDiamondExchangeRate, CurrencyType.Diamond.InlineIcon());
        }
    }

    public void PlayEnableAnimation(int index)
    {
        _entrance.Kill();
        _entrance = CardEntrance.Play(_card, index);
    }

    public void SetPulsing(bool isPulsing)
    {
        _pulse.Kill();
        LocalScale = Vector3.One;
        _pulse = isPulsing ? ScaleTo(1.05f, 0.4f).Ease(Ease.InOutCubic).Loop(mode: LoopMode.Yoyo) : default;
    }

    private void ShowCount(CurrencyType currency, float needed) => _card.ShowCount((int)currency.Balance(), (int)MathF.Ceiling(needed), currency.Icon());
}
