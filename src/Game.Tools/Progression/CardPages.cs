using Game.Data;
using Game.Progression;
using Game.Progression.Screens;
using Game.Ui;

namespace Game.Tools;

internal sealed class CardPages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        NavigationPages.At("cards-empty", NavigationState.Cards) with { Progress = (1, 3, 2) },
        Page("cards-collection", static _ => { }),
        Page("cards-packs", static _ => CurrencyManager.Instance.SetCurrency(new(CurrencyType.CardPack, 12))),
        OnTab<CardsTab>("cards-huge", static _ => { }) with { Save = static save => CardConfig.Current.CardDatas.ForEach(card => save.Root.Own(card, 120, 12_345)) },
        Page("cards-pack", tab => Open(tab, 1)),
        Page("cards-pack-one", tab => tab.Reveal([ProgressionSaves.Card("Berserker")])) with { SettleSeconds = 4 },
        Page("cards-pack-ten", tab => Open(tab, CardManager.BundleCardAmount)) with { SettleSeconds = 6 },
        Page("cards-upgrade", tab => tab.InitCardUpgradePanel(ProgressionSaves.Card("Mirror Image"))),
        Page("cards-upgrade-missing", tab => tab.InitCardUpgradePanel(ProgressionSaves.Card("Twin Gems"))),
        Page("cards-upgrade-maxed", tab => tab.InitCardUpgradePanel(ProgressionSaves.Card("Quick Hands"))),
        Page("cards-bonuses", tab => tab.GetDialog<CardsInfoDialog>().Init()),
    ];

    /// <summary>A page that opens a tab of the cards panel and then acts on it.</summary>
    public static GalleryPage OnTab<T>(string name, Action<T> show)
        where T : PanelTabBase => new(name) { Progress = (2, 4, 2), Script = () => NavigationPages.OnTab(show) };

    private static GalleryPage Page(string name, Action<CardsTab> show) => OnTab(name, show) with { Save = FillCollection };

    private static void Open(CardsTab tab, int amount) => tab.Reveal(CardManager.Instance.CollectRandomCards(amount));

    private static void FillCollection(GallerySave save)
    {
        (string Name, int Level, int Duplicates)[] cards =
        [
            ("Deadly Aim", 1, 0), ("Mirror Image", 2, 1), ("Berserker", 1, 0), ("Treasure", 3, 0), ("Twin Gems", 2, 0),
            ("Wrecker", 4, 2), ("Sharp Blade", 5, 1), ("Quick Hands", 12, 6),
        ];
        Array.ForEach(cards, card => save.Root.Own(ProgressionSaves.Card(card.Name), card.Level, card.Duplicates));
        save.Root.CardData.CardSavedDatas[2].IsNewUnlock = true;
        save.Root.PlayerData.Diamond = 950;
    }
}
