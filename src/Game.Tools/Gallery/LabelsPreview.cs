using Engine;
using Game.Data;
using Game.Extras;
using Game.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>The header, the tab strip and the shared status labels on one page.</summary>
internal sealed class LabelsPreview : Kit.Page
{
    protected override void OnFirstFrame()
    {
        Add(new HeaderLabel()).Init("CHAMPIONS", [CurrencyType.Diamond], [CurrencyType.Coin]);
        var tabs = Add(new TabController().Inset(0, HeaderLabel.Height, 0, 0));
        List<TabBase> pages = [new Tab("HERO"), new Tab("PETS"), new Tab("CHAMPIONS", new FakeNavigationPanelLockController(new(9, 1, 0), "paw"))];
        tabs.Setup(pages);
        tabs.Init();
        tabs.ChangeTab(pages[0]);
        pages[1].SetIndicator(true);

        Add(new OfferPopupHeader("STARTER PACK", UIColor.Purple, "shop", "diamond", "coin", "star").CenterAt(540, 520)).Init();
        Add(new PlayerStatsPanel(StatSourceFlag.All).CenterAt(540, 880)).Init();
        Add(new HeaderRarityLabel().CenterAt(200, 1030)).SetView(Tables.Get<Rarity>("rarities/epic"));
        Add(new RadialLevelLabel().CenterAt(400, 1030)).Init(12, UIColor.Orange);
        Add(new AnchoredButton().Setup("Fund", null).CenterAt(660, 1030)).ToggleIndicator(true);
        Add(new FPSLabel().CenterAt(940, 1030, 220, 90));
        var stat = Add(new StatLabel(46).CenterAt(540, 1160));
        stat.Init(0.1f, StatType.Damage);
        stat.ChangeValue(0.25f);
        var boss = Add(new BossProgressLabel().CenterAt(560, 1330));
        boss.Bind(this, 25_000);
        boss.RefreshHealth(12_500);
    }

    private sealed class Tab(string name, BaseNavigationPanelLockController? lockController = null) : TabBase(name, lockController);
}
