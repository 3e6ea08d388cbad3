using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>What the inspect and unlock dialogs share: the model, rarity, group, stats and skills, above a footer of their own.</summary>
public abstract class ChampionDetailsDialog : InspectDialog
{
    protected const float BodyWidth = 880, FooterTop = 1216, ButtonHeight = 156;

    private const float SkillsTop = 732;
    private static readonly StatType[] _stats = [StatType.Damage, StatType.FireRate, StatType.Range];

    private readonly Kit.Icon _groupIcon = new Kit.Icon("group_none", 84).CenterAt(790, 70);
    private readonly Kit.Text _groupName = new Kit.Text(size: 32).CenterAt(790, 132, 150, 42);
    private readonly List<StatView> _statViews = [];
    private CurrencyType _headerCurrency = CurrencyType.None;

    protected ChampionDetailsDialog()
        : base(960, 1616, new Kit.Showcase(BodyWidth, 500).CenterAt(BodyWidth / 2, 272))
    {
        Warrior = new ChampionUIWarrior(Showcase.Add(new Kit.Stage(840, 480)).Pedestals[0]);
        Showcase.AddChildren(RarityLabel, _groupIcon, _groupName);
        foreach (var (index, stat) in _stats.Index())
        {
            var view = index == 0 ? new StatView().At(0, 536, BodyWidth, 88) : new StatView().At((index - 1) * 445, 632, 435, 88);
            view.Setup(stat);
            view.NameLabel.Inset(104, 0, 150, 6);
            _statViews.Add(Window.Body.Add(view));
        }

        for (int i = 0; i < Config.GetRequiredSkillCount(); i++)
        {
            float y = SkillsTop + i * (ChampionSkillInfoView.Height + 8);
            SkillViews.Add(Window.Body.Add(new ChampionSkillInfoView().At(0, y, ChampionSkillInfoView.Width, ChampionSkillInfoView.Height)));
        }
    }

    protected Champion Champion { get; private set; } = null!;

    protected ChampionUIWarrior Warrior { get; }

    protected List<ChampionSkillInfoView> SkillViews { get; } = [];

    protected int Level => Save.GetChampionLevel(Champion.ChampionType);

    public void Init(ChampionType championType)
    {
        if (!Config.TryGetChampion(championType, out var champion))
        {
            return;
        }

        Exit();
        Champion = champion;
        Init();
        ShowTitle(champion.Name, champion.Rarity);
        _groupIcon.Active = Config.TryGetChampionGroupProperties(champion.ChampionGroup, out var group);
        _groupIcon.Sprite = group?.Sprite;
        _groupName.Text = group?.Name ?? "";
        ShowLevel(isAnimated: false);
        Warrior.Show(champion, playEntrance: true);
        RefreshFooter();
        Tab?.OnDataChanged += RefreshFooter;
    }

    public override void Exit()
    {
        Tab?.OnDataChanged -= RefreshFooter;
        ShowHeaderCurrency(CurrencyType.None);
        base.Exit();
    }

    protected abstract void RefreshFooter();

    protected override void OnHideComplete()
    {
        Warrior.Show(null, playEntrance: false);
        base.OnHideComplete();
    }

    protected void ShowLevel(bool isAnimated)
    {
        foreach (var view in _statViews)
        {
            view.Show(Champion.GetStatIncrease(view.StatType, Math.Max(1, Level)), isAnimated);
        }

        foreach (var (index, view) in SkillViews.Index())
        {
            view.Active = Champion.TryGetSkillStrategy(index, out var skill);
            if (view.Active)
            {
                view.Init(skill, index, Level);
            }
        }
    }

    /// <summary>Adds a currency to those in the panel's header.</summary>
    protected void ShowHeaderCurrency(CurrencyType currency)
    {
        if (currency == _headerCurrency || Tab?.Panel.HeaderLabel is not { } header)
        {
            return;
        }

        if (_headerCurrency != CurrencyType.None)
        {
            header.HideCurrency(_headerCurrency);
        }

        _headerCurrency = currency;
        if (currency != CurrencyType.None)
        {
            header.DisplayCurrency(currency);
        }
    }
}
