/*
 * Plays a house advertisement as a card with a countdown, a progress bar and a stage of running
 * models. Play resets the clock, picks a slide and makes the card visible; Update then adds real
 * time until the video counts as watched, shows the thanks and closes. The close button and the
 * timer both end in Close, which hides the card and tells Closed whether enough time has passed.
 * One card can be played again and again, and moves one slide on each time.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// The house ad shown as a rewarded video: a few seconds of running warriors. Closing early forfeits the reward;
/// otherwise the card confirms the reward and closes automatically.
/// </summary>
public sealed class RewardedVideoCard : Element
{
    public const float Seconds = 5;

    /// <summary>
    /// The thanks time comes on top of Seconds, so the card closes by itself after 5 + 0.9 = 5.9
    /// seconds.
    /// </summary>
    private const float ThanksSeconds = 0.9f, EnterSeconds = 0.3f;

    private readonly Element _frame = new Kit.Page();
    private readonly Kit.Title _title = new(size: 120) { Position = new(0, -330), Size = new(960, 150) };
    private readonly Kit.Sentence _text = new(size: 46) { Color = Color.White, Position = new(0, 430), Size = new(880, 130) };
    private readonly Kit.Bar _progress = new(UIColor.Green, size: 40) { Position = new(0, 270), Size = new(820, 76) };
    private readonly Kit.Ribbon _thanks = new(UIColor.Green, "tick".SpriteName() + " REWARD EARNED", 84) { Position = new(0, 440), Size = new(940, 150) };
    private readonly Kit.Words _secondsLeft = new(size: 56) { EvenDigits = true, Position = new(42, 0), Size = new(90, 80) };
    private readonly Kit.IconButton _closeButton = new("close") { Pin = Pin.TopRight, Position = new(-40, -50) };
    private readonly ModelStage _stage = new()
    {
        Pixels = new(900, 900),
        Camera = { LocalPosition = new(0, 1.6f, -4.6f), LocalAngles = new(9, 0, 0), FieldOfView = 40 },
    };
    /// <summary>
    /// Negative until the first slide was chosen.
    /// </summary>
    private int _slide = -1;
    /// <summary>
    /// Real seconds since Play; it runs on past Seconds to time the thanks.
    /// </summary>
    private float _played;

    /// <summary>
    /// The card starts inactive and stays so until Play.
    /// </summary>
    public RewardedVideoCard()
    {
        (Pin, Touches, Active) = (Pin.Fill, Touches.Catch, false);
        _title.Pin = Pin.Top with { Pivot = new(0.5f) };
        _text.Pin = _progress.Pin = _thanks.Pin = Pin.Bottom with { Pivot = new(0.5f) };
        _closeButton.Clicked = Close;
        Children = [new Image { Pin = Pin.Fill, Size = new(2000), Color = Kit.Ink }, _frame, _closeButton, _stage];
        foreach (var part in (Element[])
        [
            new Kit.Rays(1700, 0.5f) { Position = new(0, 60) },
            new StageImage { Stage = _stage, Size = new(1080, 1080), Position = new(0, 60), Touches = Touches.None },
            _title, _text, _progress, MakeCounter(), _thanks,
        ])
        {
            _frame.Add(part);
        }
    }

    /// <summary>The argument is true if the video was watched to the end.</summary>
    public Action<bool>? Closed { get; set; }

    public Button CloseButton => _closeButton;

    /// <summary>
    /// Stays true during the thanks, so pressing close then still earns the reward.
    /// </summary>
    public bool IsWatched => _played >= Seconds;

    public string SecondsLeft => _secondsLeft.Text;

    public void Play()
    {
        // Reset first, because ShowProgress and IsWatched are worked out from it. Otherwise a
        // replayed card would count as watched at once.
        _played = 0;
        ShowSlide();
        (_thanks.Active, _text.Active) = (false, true);
        ShowProgress();
        Active = true;
        _frame.ScaleTo(1, EnterSeconds).From(0.85f).Ease(Ease.OutBack);
    }

    /// <summary>Uses real time, because the game may be paused behind the ad.</summary>
    protected override void Update()
    {
        // Taken before the time is added, so that the one frame that crosses the limit can be told
        // from those after it.
        bool wasWatched = IsWatched;
        _played += Time.RealDelta;
        // Tests the old state on purpose: the crossing frame still draws, which brings the counter
        // to 0 and the text to its thanks.
        if (!wasWatched)
        {
            ShowProgress();
        }

        // True in a single frame, such as the step from 4.99 to 5.01 seconds. A long frame from
        // 4.9 to 6.5 also lands here first, so the thanks appear, and the card closes in the next
        // frame.
        if (IsWatched && !wasWatched)
        {
            (_thanks.Active, _text.Active) = (true, false);
            AudioManager.Instance.PlayAudio(AudioTypes.DiamondCollect);
            _thanks.ScaleTo(1, EnterSeconds).From(0).Ease(Ease.OutBack.Overshoot(3));
        }
        else if (_played >= Seconds + ThanksSeconds)
        {
            Close();
        }
    }

    private Kit.Plate MakeCounter() => new("shade")
    {
        Pin = Pin.TopLeft,
        Position = new(40, -60),
        Size = new(220, 92),
        Children = [new Kit.Icon("video", 56) { Position = new(-52, 0) }, _secondsLeft],
    };

    private void Close()
    {
        // Keeps Closed to one call for each Play, even if the button and the timer both get here.
        if (Active)
        {
            // Hidden before the callback, so that a listener may call Play again without the card
            // being hidden afterwards.
            Active = false;
            Closed?.Invoke(IsWatched);
        }
    }

    private void ShowProgress()
    {
        // Rounded up, so 0.1 seconds played still shows 5 and 4.2 shows 1; 0 appears only when the
        // video is watched. The maximum stops a late frame from showing a negative number.
        int seconds = (int)MathF.Ceiling(MathF.Max(Seconds - _played, 0));
        _progress.Share = _played / Seconds;
        _progress.Text = IsWatched ? "Thank you!" : "Watch to the end for your reward";
        _secondsLeft.Write($"{seconds}");
    }

    /// <summary>Cycles through the slides, starting at an index derived from the clock.</summary>
    private void ShowSlide()
    {
        var slides = HouseAds.Current.Slides;
        // With three slides, slide 2 is followed by (2 + 1) % 3 = 0. The table must hold at least
        // one slide, since the count is the divisor.
        _slide = (int)((_slide < 0 ? Utils.Timestamp() / 1000 : _slide + 1) % slides.Count);
        var slide = slides[_slide];
        (_title.Text, _text.Text) = (slide.Title, slide.Text);
        // The camera is a child of the stage too and has to outlive the change of slides. The list
        // is a copy, so destroying children doesn't disturb the loop.
        foreach (var old in _stage.Children.Where(static child => child is not Camera).ToList())
        {
            old.Destroy();
        }

        for (int i = 0; i < slide.Models.Count; i++)
        {
            PlaceRunner(slide.Models[i], i);
        }
    }

    /// <summary>The first runner is centered; the others alternate left and right behind the first.</summary>
    private void PlaceRunner(string model, int index)
    {
        var animator = new Animator();
        // Index 1 stands at x -0.95 and z 0.9, index 2 at x 0.95 and z 0.9, index 3 at x -0.95 and
        // z 1.8; the integer division puts two in a row.
        float side = index == 0 ? 0 : index % 2 == 0 ? 1 : -1;
        _stage.Add(new SceneObject
        {
            LocalPosition = new Vector3(side * 0.95f, 0, (index + 1) / 2 * 0.9f),
            LocalAngles = new(0, 180, 0),
            Components = [new ModelView { Model = Assets.Get<Model>(model) }, animator],
        });
        // Each runner starts 0.17 further into the animation than the one before, so they don't
        // run in step.
        animator.Play("run", fade: 0, from: index * 0.17f);
    }
}
