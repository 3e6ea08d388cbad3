/*
 * Follows the boss's health through two events that Setup subscribes to. Bind starts a full bar
 * for a new boss, and RefreshHealth slides the bar to each reported value, while LateUpdate
 * rewrites the text if the number has changed. The boss reference survives Exit, so Init can show
 * the bar again for a boss that is still present; health of zero clears it.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Screens;

/// <summary>The health bar of the boss at the end of the road.</summary>
[UIScreen(ScreenLayer.Hud, State.InGame)]
public sealed class BossProgressLabel : StateUIElement
{
    private const float SlideSeconds = 0.2f;

    private readonly Kit.ProgressBar _slider = new(UIColor.Red, size: 42) { Anchor = Anchor.Fill };
    private SceneObject? _boss;
    private float _maxHealth;
    private string _maxHealthText = "";
    private Tween _sliderTween;
    private float _health, _shownHealth;

    public BossProgressLabel()
    {
        Anchor = Anchor.Top.WithCenterPivot();
        Position = new(20, -290);
        Size = new(720, 72);
        HitTest = HitTestMode.None;
        Children = [_slider, new Kit.Icon("hex_boss", 140) { Children = [new Kit.Icon("BossHeadCracked", 96)] }.CenterAt(0, 36)];
    }

    public override void Setup()
    {
        base.Setup();
        LevelEndEnemyWarrior.BossAppeared += Bind;
        LevelEndEnemyWarrior.BossHealthChanged += RefreshHealth;
    }

    /// <summary>A run that continues after a revive still has its boss.</summary>
    public override void Init() => Active = _boss.IsAlive() && _boss.ActiveInScene;

    public override void Exit()
    {
        _sliderTween.Complete();
        Active = false;
    }

    public void Bind(SceneObject boss, float maxHealth)
    {
        // A slide left from the previous boss would otherwise overwrite the full bar set below.
        _sliderTween.Kill();
        _boss = boss;
        _maxHealth = maxHealth;
        _health = maxHealth;
        _maxHealthText = Format(maxHealth);
        Active = true;
        _slider.Progress = 1;
        // Written directly, because LateUpdate compares only current health. After 500/1000, a new
        // boss with 500 health would look unchanged and keep the old maximum.
        WriteHealth();
        ScaleTo(1, 0.35f).From(0).Ease(Ease.OutBack);
    }

    public void Unbind() => _boss = null;

    public void RefreshHealth(float health)
    {
        // Overkill damage is cut to zero, which also makes the exact comparison below reliable.
        _health = MathF.Max(0, health);
        _sliderTween.Kill();
        _sliderTween = Tween.To(_slider, static bar => bar.Progress, static (bar, value) => bar.Progress = value, _health / _maxHealth, SlideSeconds);
        if (_health == 0)
        {
            // Forgets the boss before hiding, so that a later Init does not bring the bar back.
            Unbind();
            Exit();
        }
    }

    /// <summary>Dozens of bullets can hit in one frame; the text is written only once.</summary>
    protected override void LateUpdate()
    {
        if (_shownHealth != _health)
        {
            WriteHealth();
        }
    }

    private static string Format(float health) => BalanceFormatter.FormatAmount(health);

    private void WriteHealth()
    {
        _shownHealth = _health;
        _slider.Text = $"{Format(_health)}/{_maxHealthText}";
    }
}
