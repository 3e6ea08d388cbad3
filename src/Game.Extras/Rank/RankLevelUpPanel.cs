using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Tutorials;
using Game.Ui;

namespace Game.Extras;

/// <summary>Celebrates a new rank, with the raised level caps and the diamonds. It grants nothing, and nothing in the game opens it.</summary>
public sealed class RankLevelUpPanel : DialogBase
{
    private static readonly string[] _upgradeNames = ["Capacity:", "Add Warrior:", "Warrior Upgrade:", "Income:"];

    private readonly RankView _rankView = new(460) { Position = new(0, 520) };
    private readonly Kit.Title _rankLevelReached = new(size: 92) { Position = new(0, 200), Size = new(1000, 220), TextStyle = Kit.GoldTextStyle };
    private readonly Kit.Text _reward = new(size: 90) { Size = new(600, 240) };
    private readonly Kit.TapToContinue _tapToClose = new() { Text = "Tap to close", Position = new(0, 150) };
    private readonly Kit.Panel _capPanel = new("panel_dark") { Position = new(0, -170), Size = new(900, 460) };
    private readonly Kit.Confetti _confetti = new();
    private readonly Kit.Text[] _capRows;
    private int _level, _previousLevel;
    private float _diamondReward;
    private Sequence _entrance;

    public RankLevelUpPanel()
        : this(new Kit.Page(), new Button { Anchor = Anchor.Fill, Color = Color.Clear })
    {
    }

    private RankLevelUpPanel(Kit.Page page, Button exitButton)
        : base(page, page, exitButton)
    {
        _capRows = [.. Enumerable.Range(0, _upgradeNames.Length + 1).Select(CreateCapRow)];
        Children =
        [
            page, new Kit.Spotlight(Kit.Spotlight.Violet, _rankView.Position.Y), new Kit.Sparkles(800, 600) { Position = _rankView.Position },
            _rankView, _rankLevelReached, _capPanel, .. _capRows, _reward, _confetti, _tapToClose, exitButton,
        ];
    }

    public override void Setup() => BaseTutorial.OnTutorialStart += _ => Exit();

    /// <summary>Leaves the panel hidden; <see cref="InitVisuals"/> shows it.</summary>
    public void Init(int level, int previousLevel, float diamondReward) => (_level, _previousLevel, _diamondReward) = (level, previousLevel, diamondReward);

    public void InitVisuals()
    {
        Init();
        _reward.Text = "";
        _rankLevelReached.Text = $"REACHED RANK\nLEVEL {_level}";
        ExitButton!.Interactable = false;
        _rankView.SetLevel(_level);
        _confetti.Burst(_rankView.Position.Y);
        _entrance = Sequence.Of(this)
            .Insert(0, _rankView.ScaleTo(1, 0.5f).From(Vector3.Zero).Ease(Ease.OutBack))
            .Insert(0.5f, _tapToClose.FadeTo(1, 0.4f).From(0).OnComplete(() => ExitButton.Interactable = true));
        SetIdleMaxLevelsText(RankConfig.Current.GetIdleButtonMaxLevel(_previousLevel), RankConfig.Current.GetIdleButtonMaxLevel(_level));
        if (_diamondReward > 0)
        {
            _entrance.Insert(0, Tween.To(_reward, static _ => 0f, WriteReward, _diamondReward, 1).Ease(Ease.OutExpo));
        }
    }

    public override void Exit()
    {
        if (IsEnabled && _diamondReward > 0)
        {
            UIManager.Instance.CurrencyUIController.CollectViaParticle(CurrencyType.Diamond, _diamondReward, _reward.WorldPosition);
        }

        _entrance.Complete();
        base.Exit();
    }

    protected override Sequence PlayFadeIn() => Sequence.Of(this).Append(FadeTo(1, FadeDuration).From(0));

    protected override Sequence PlayFadeOut() => Sequence.Of(this).Append(FadeTo(0, FadeDuration / 4));

    /// <summary>The rows below the heading are right-aligned, so that their numbers form columns.</summary>
    private static Kit.Text CreateCapRow(int row) =>
        new(size: 54) { Position = new(0, -10 - row * 80), Size = new(780, 70), Align = row == 0 ? Anchor.Center : Anchor.Right };

    private static void WriteReward(Kit.Text label, float value) => label.Write($"<size=125%><sprite name=\"DiamondPurple\"></size>\n{value:0}");

    private void SetIdleMaxLevelsText(int oldCap, int newCap)
    {
        bool isRaised = newCap != oldCap && newCap != RankConfig.NoLimit;
        _capPanel.Active = isRaised;
        _reward.Position = new(0, isRaised ? -560 : -200);
        foreach (var (index, row) in _capRows.Index())
        {
            row.Active = isRaised;
            row.Text = index == 0
                ? "Max Levels Increased".Color("#F3AE07")
                : $"{_upgradeNames[index - 1]}<space=1.25em>{oldCap}  {"ArrowRight".SpriteName()}  {$"{newCap}".Color(Kit.Lime)}";
            _entrance.Insert(0, row.SlideTo(row.Position, 0.5f).From(row.Position with { X = -300 }).Ease(Ease.InOutSine))
                .Insert((index + 1) * 0.05f, row.FadeTo(1, 1).From(0).Ease(Ease.InOutSine));
        }
    }
}
