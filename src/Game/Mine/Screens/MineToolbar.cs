using Engine;
using Game.Data;
using Game.Integration;
using Game.Ui;

namespace Game.Mine.Screens;

/// <summary>The three tool buttons, with the countdown to the next pickaxe.</summary>
public sealed class MineToolbar : Kit.Panel
{
    public const float Height = 316;

    private readonly Kit.Countdown _countdown = new("+1 in ", 34) { SpellsMinutes = true };

    public MineToolbar()
        : base("panel_dark")
    {
        (Anchor, Position, Size) = (Anchor.Bottom, new(0, 24), new(1032, Height));
        var videos = RwSourcesContainer.Current;
        Buttons =
        [
            new(MineCellEffector.Pickaxe, videos.AddPickaxe, _countdown),
            new(MineCellEffector.Drill, videos.AddDrill, new Kit.Text("Clears a column", 32)),
            new(MineCellEffector.Dynamite, videos.AddDynamite, new Kit.Text("Blasts an area", 32)),
        ];
        for (int i = 0; i < Buttons.Count; i++)
        {
            Add(Buttons[i]).Position = new((i - 1) * 334, 26);
        }
    }

    /// <summary>Pickaxe, drill and dynamite.</summary>
    public List<MineCellEffectorButton> Buttons { get; }

    private static MineCellEffectorsController Tools => MineManager.Instance.MineCellEffectorsController;

    public MineCellEffectorButton? Find(CurrencyType currency) => Buttons.Find(button => button.Tool.CurrencyType == currency);

    public void Init()
    {
        Buttons.ForEach(static button => button.Init());
        RefreshView();
        Tools.OnToolAdded += OnToolAdded;
        RewardedService.OnRWAdWatched += OnRWAdWatched;
    }

    public void Exit()
    {
        Tools.OnToolAdded -= OnToolAdded;
        RewardedService.OnRWAdWatched -= OnRWAdWatched;
    }

    public void RefreshView()
    {
        Buttons.ForEach(static button => button.RefreshView());
        if (Tools.IsPickaxeFull)
        {
            _countdown.Stop("Full");
        }
        else
        {
            _countdown.CountFor(TimeSpan.FromSeconds(Tools.GetLeftTimeInSeconds()));
        }
    }

    private void OnToolAdded(CurrencyType tool, bool updateImmediate)
    {
        if (updateImmediate)
        {
            RefreshView();
        }
    }

    private void OnRWAdWatched(RWAdSource source, PavlorRewardedAdResult result) => RefreshView();
}
