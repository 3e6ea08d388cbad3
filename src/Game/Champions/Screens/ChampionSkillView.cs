using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Champions.Screens;

/// <summary>A champion's portrait under a shade that runs out until its next cast; then the skill's icon flashes.</summary>
public sealed class ChampionSkillView : Kit.Panel
{
    public const float Side = 132;

    private const float FlashSeconds = 1;

    private readonly Kit.Icon _portrait = new("viking", Side - 20);
    private readonly Kit.Icon _skill = new("star", Side);
    private readonly Image _countdown = new Image
    {
        Color = Kit.Outline.Fade(0.6f),
        FillsClockwise = true,
        HitTest = HitTestMode.None,
        Anchor = Anchor.Fill,
    };
    private double _firstCastTime;
    private float _interval;

    public ChampionSkillView()
        : base("frame_grey")
    {
        Size = new(Side);
        Children = [_portrait, _countdown, _skill];
    }

    /// <summary>Null while the view is unused.</summary>
    public Champion? Champion { get; private set; }

    /// <summary>The share of the interval that is left.</summary>
    public float Remaining => _countdown.Fill;

    public void Init(Champion champion, ChampionSkillStrategy skill, float interval, double firstCastTime)
    {
        Champion = champion;
        _interval = interval;
        _firstCastTime = firstCastTime;
        Active = true;
        Sprite = _countdown.Sprite = champion.Rarity.ChampionProperties.SkillViewBackground;
        _portrait.SetSprite(champion.Sprite);
        _skill.SetSprite(skill.Sprite);
        Update();
    }

    public void Exit()
    {
        Champion = null;
        Active = false;
    }

    protected override void Update()
    {
        float time = (float)(Time.Game - _firstCastTime);
        float sinceCast = time < 0 ? FlashSeconds : time % _interval;
        _countdown.Fill = time < 0 ? MathF.Min(1, -time / _interval) : 1 - sinceCast / _interval;
        _skill.Alpha = Math.Clamp(MathF.Min(sinceCast * 8, (FlashSeconds - sinceCast) * 3), 0, 1);
        LocalScale = new Vector3(1 + 0.2f * MathF.Sin(MathF.PI * MathF.Min(1, sinceCast / 0.3f)));
    }
}
