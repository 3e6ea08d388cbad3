using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>A blessing's card: its bonus, its level progress, and the video button or the levels that it still lasts.</summary>
public sealed class BlessingActivateView : Kit.Panel
{
    public const float Height = 730;

    private const float ActivateSequenceDuration = 0.5f;

    private readonly BlessingsOffer _offer;
    private readonly Element _activeBackground;
    private readonly Kit.Text _descriptionLabel = new(size: 38) { WordWrap = true };
    private readonly Kit.Text _levelLabel = new(size: 44) { Size = new(80, 56) };
    private readonly Kit.Text _remainingLabel = new(size: 34);
    private readonly Kit.Icon _levelBadge = new("hex_now", 92);
    private readonly Kit.Icon _refreshIcon = new("restore", 72);
    private readonly Kit.ProgressBar _progressBar = new(UIColor.Orange, size: 32);
    private Sequence _sequence;
    private int _level;

    public BlessingActivateView(Blessing blessing, BlessingsOffer offer, float width)
        : base("panel_dark")
    {
        (Blessing, _offer) = (blessing, offer);
        Children =
        [
            _activeBackground = new Kit.Showcase(width, Height, blessing.Color),
            new Kit.Text(blessing.Name.ToUpperInvariant(), 58).At(20, 24, width - 40, 72),
            new Kit.Glow(340).CenterAt(width / 2, 220),
            new Kit.Icon(blessing.Icon.Name, 230) { Components = [new ScaleUpAndDown()] }.CenterAt(width / 2, 216),
            _refreshIcon.CenterAt(width - 62, 140),
            _descriptionLabel.At(28, 346, width - 56, 110),
            _progressBar.At(90, 478, width - 122, 56),
            _levelBadge.CenterAt(76, 506),
            Button.At(30, 570, width - 60, 130),
            _remainingLabel.At(30, 560, width - 60, 146),
        ];
        _levelBadge.Add(_levelLabel);
        Button.Setup(blessing);
    }

    public Blessing Blessing { get; }

    public BlessingRWAdButton Button { get; } = new();

    public void RefreshView(bool withAnimation)
    {
        _sequence.Complete();
        var data = _offer.GetBlessingData(Blessing);
        int needed = _offer.Config.GetLevelUpCount(data.BlessingLevel);
        float progress = data.IsMaxLevel ? 1 : data.BlessingLevelProgress / (float)needed;
        Button.Active = !data.IsActive;
        _remainingLabel.Active = data.IsActive;
        _activeBackground.Active = data.IsActive;
        _refreshIcon.Active = _offer.IsAutoBlessingActive();
        _remainingLabel.Text = $"{"Remaining Levels".Color(Kit.Gold)} \n {$"{data.RemainingConsumeAmount}".SizeByPercentage(200)}";
        _progressBar.Text = data.IsMaxLevel ? "MAX LEVEL" : $"{data.BlessingLevelProgress}/{needed}";
        if (withAnimation)
        {
            Animate(data.BlessingLevel, progress);
        }
        else
        {
            _progressBar.Progress = progress;
            ShowLevel(data.BlessingLevel);
        }
    }

    private void Animate(int level, float progress)
    {
        const float Half = ActivateSequenceDuration / 2;
        AudioManager.Instance.PlayAudio(AudioTypes.CardAnimation);
        _sequence = Sequence.Of(this).Append(_activeBackground.ScaleTo(1, ActivateSequenceDuration).From(Vector3.Zero).Ease(Ease.OutBack));
        if (level > _level)
        {
            _sequence.Insert(0, FillTo(_progressBar.Progress, 1, Half).OnComplete(() => ShowLevel(level)))
                .Insert(Half, _levelBadge.Punch(TransformChannel.Scale, new Vector3(0.5f), ActivateSequenceDuration, 1))
                .Insert(Half, FillTo(0, progress, Half));
        }
        else
        {
            _sequence.Insert(0, FillTo(_progressBar.Progress, progress, ActivateSequenceDuration).Ease(Ease.OutBack));
        }
    }

    private Tween FillTo(float from, float to, float seconds) => Tween.To(_progressBar, _ => from, static (bar, value) => bar.Progress = value, to, seconds);

    private void ShowLevel(int level)
    {
        string value = StatsDisplayConfig.Current.GetStatText(Blessing.StatType, Blessing.GetBonus(level), StatDisplayType.ValueOnly).Color(Kit.Lime);
        _level = level;
        _levelLabel.Text = $"{level}";
        _descriptionLabel.Text = $"{Blessing.DescriptionPrefix} {value} {Blessing.DescriptionPostfix} for {BlessingsOffer.Settings.ConsumeAmount} levels";
    }
}
