using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Integration.Screens;

/// <summary>
/// The house ad shown as a rewarded video or an interstitial: a few seconds of running warriors. Closing a video early forfeits
/// its reward; otherwise the card confirms the reward and closes automatically.
/// </summary>
public sealed class RewardedVideoCard : Element
{
    public const float Duration = 5;

    private const float RewardBannerDuration = 0.9f, EnterDuration = 0.3f;

    /// <summary>A longer frame was a minimised window or a sleeping computer, and nobody watched.</summary>
    private const float MaxFrameSeconds = 0.1f;

    private readonly Element _frame = new Kit.Page();
    private readonly Kit.Title _title = new(size: 120) { Position = new(0, -330), Size = new(960, 150) };
    private readonly Kit.Paragraph _text = new(size: 46) { Color = Color.White, Position = new(0, 430), Size = new(880, 130) };
    private readonly Kit.ProgressBar _progress = new(UIColor.Green, size: 40) { Position = new(0, 270), Size = new(820, 76) };
    private readonly Kit.Ribbon _rewardBanner = new(UIColor.Green, "tick".SpriteName() + " REWARD EARNED", 84) { Position = new(0, 440), Size = new(940, 150) };
    private readonly Kit.Text _secondsLeft = new(size: 56) { TabularDigits = true, Position = new(42, 0), Size = new(90, 80) };
    private readonly Kit.IconButton _closeButton = new("close") { Anchor = Anchor.TopRight, Position = new(-40, -50) };
    private readonly ModelStage _stage = new()
    {
        Resolution = new(900, 900),
        Camera = { LocalPosition = new(0, 1.6f, -4.6f), LocalAngles = new(9, 0, 0), FieldOfView = 40 },
    };
    private readonly Kit.Panel _countdown;
    private int _slideIndex = -1;
    private bool _isRewarded;
    private float _elapsed;

    public RewardedVideoCard()
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.Block;
        Active = false;
        _title.Anchor = Anchor.Top.WithCenterPivot();
        _text.Anchor = _progress.Anchor = _rewardBanner.Anchor = Anchor.Bottom.WithCenterPivot();
        _closeButton.Clicked += Close;
        _countdown = CreateCountdown();
        Children = [new Image { Anchor = Anchor.Fill, Size = new(Kit.Overhang), Color = Kit.Outline }, _frame, _closeButton, _stage];
        foreach (var part in (Element[])
        [
            new Kit.Rays(1700, 0.5f) { Position = new(0, 60) },
            new StageImage { Stage = _stage, Size = new(1080, 1080), Position = new(0, 60), HitTest = HitTestMode.None },
            _title, _text, _progress, _countdown, _rewardBanner,
        ])
        {
            _frame.Add(part);
        }
    }

    /// <summary>The argument is true if the video was watched to the end.</summary>
    public Action<bool>? Closed { get; init; }

    public Button CloseButton => _closeButton;

    public bool IsWatched => _elapsed >= Duration;

    public string CountdownText => _secondsLeft.Text;

    public void Play(bool isRewarded = true)
    {
        _elapsed = 0;
        _progress.Active = _countdown.Active = _isRewarded = isRewarded;
        ShowNextSlide();
        _rewardBanner.Active = false;
        _text.Active = true;
        UpdateProgress();
        Active = true;
        _frame.ScaleTo(1, EnterDuration).From(0.85f).Ease(Ease.OutBack);
    }

    /// <summary>Uses real time, because the game may be paused behind the ad.</summary>
    protected override void Update()
    {
        bool wasWatched = IsWatched;
        _elapsed += MathF.Min(MaxFrameSeconds, Time.RealDelta);
        if (!wasWatched)
        {
            UpdateProgress();
        }

        if (IsWatched && !_isRewarded)
        {
            InputBlocker.CatchLateTaps(this);
            Close();
        }
        else if (IsWatched && !wasWatched)
        {
            _rewardBanner.Active = true;
            _text.Active = false;
            AudioManager.Instance.PlayAudio(AudioTypes.DiamondCollect);
            _rewardBanner.ScaleTo(1, EnterDuration).From(0).Ease(Ease.OutBack.Overshoot(3));
        }
        else if (_elapsed >= Duration + RewardBannerDuration)
        {
            InputBlocker.CatchLateTaps(this);
            Close();
        }
    }

    private Kit.Panel CreateCountdown() => new("shade")
    {
        Anchor = Anchor.TopLeft,
        Position = new(40, -60),
        Size = new(220, 92),
        Children = [new Kit.Icon("video", 56) { Position = new(-52, 0) }, _secondsLeft],
    };

    private void Close()
    {
        if (Active)
        {
            Active = false;
            Closed?.Invoke(IsWatched);
        }
    }

    private void UpdateProgress()
    {
        int seconds = (int)MathF.Ceiling(MathF.Max(Duration - _elapsed, 0));
        _progress.Progress = _elapsed / Duration;
        _progress.Text = IsWatched ? "Thank you!" : "Watch to the end for your reward";
        _secondsLeft.Write($"{seconds}");
    }

    /// <summary>Cycles through the slides, starting at an index derived from the clock.</summary>
    private void ShowNextSlide()
    {
        var slides = HouseAds.Current.Slides;
        _slideIndex = (int)((_slideIndex < 0 ? Utils.Timestamp() / 1000 : _slideIndex + 1) % slides.Count);
        var slide = slides[_slideIndex];
        _title.Text = slide.Title;
        _text.Text = slide.Text;
        foreach (var old in _stage.Children.Where(static child => child is not Camera).ToList())
        {
            old.Destroy();
        }

        for (int i = 0; i < slide.Models.Count; i++)
        {
            SpawnRunner(slide.Models[i], i);
        }
    }

    /// <summary>The first runner is centered; the others alternate left and right behind the first.</summary>
    private void SpawnRunner(string model, int index)
    {
        var animator = new Animator();
        float side = index == 0 ? 0 : index % 2 == 0 ? 1 : -1;
        _stage.Add(new SceneObject
        {
            LocalPosition = new Vector3(side * 0.95f, 0, (index + 1) / 2 * 0.9f),
            LocalAngles = new(0, 180, 0),
            Components = [new ModelView { Model = Assets.Get<Model>(model) }, animator],
        });
        animator.Play("run", fade: 0, from: index * 0.17f);
    }
}
