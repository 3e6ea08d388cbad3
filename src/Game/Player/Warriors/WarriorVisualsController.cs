using System.Numerics;
using Engine;

namespace Game;

/// <summary>What a fighter looks like, and how a hit shows on him.</summary>
public sealed class WarriorVisualsController(WarriorBase warrior)
{
    private const float HitCooldownDuration = 0.2f;

    private double _nextPunch;
    private Tween _hitTween;
    private string _modelName = "";

    public ModelView View { get; } = new() { Shadow = 0.45f };

    public Animator Animator { get; } = new();

    public WeaponDefinition? WeaponDefinition { get; private set; }

    public void SetModel(string name)
    {
        if (_modelName == name)
        {
            return;
        }

        _modelName = name;
        View.Model = Assets.Get<Model>(name);
        warrior.WarriorAnimationController?.ModelChanged();
    }

    public void SetWeaponDefinition(WeaponDefinition weaponDefinition, bool shouldPlayParticle)
    {
        WeaponDefinition = weaponDefinition;
        warrior.WarriorShooterController.WeaponDefinition = weaponDefinition;
        warrior.WarriorAnimationController.SetAttackAnimation(weaponDefinition.ShootingAnimation);
        if (shouldPlayParticle)
        {
            RunEffects.LevelUp.Take(warrior.WorldPosition + new Vector3(0, 1, 0));
        }
    }

    public void PlayHitScaleAnimation()
    {
        if (Time.Game < _nextPunch)
        {
            return;
        }

        _nextPunch = Time.Game + HitCooldownDuration;
        _hitTween.Complete();
        _hitTween = warrior.Punch(Pose.Scale, new Vector3(0.05f), 0.2f, vibrato: 1);
        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, isAvailableInAndroid: true);
    }

    public void CompleteHitScaleAnimation() => _hitTween.Complete();

    public void KillHitScaleAnimation() => _hitTween.Kill();

    /// <summary>Shrink away, and be gone.</summary>
    public void DisableVisuals()
    {
        _hitTween.Kill();
        warrior.PlayInteractAnimation(0.3f, 0, () => warrior.Active = false);
    }
}
