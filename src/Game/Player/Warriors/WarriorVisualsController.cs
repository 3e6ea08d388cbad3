using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;

namespace Game.Player;

/// <summary>Manages a warrior's model, weapon and hit feedback.</summary>
public sealed class WarriorVisualsController
{
    private readonly WarriorBase _warrior;
    private readonly HitFeedback _hitFeedback;
    private string _modelName = "";

    public WarriorVisualsController(WarriorBase warrior) => (_warrior, _hitFeedback) = (warrior, new HitFeedback(warrior, View));

    public ModelView View { get; } = new() { ShadowRadius = 0.75f };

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
        _warrior.WarriorAnimationController?.OnModelChanged();
    }

    public void SetWeaponDefinition(WeaponDefinition weaponDefinition, bool shouldPlayParticle)
    {
        WeaponDefinition = weaponDefinition;
        _warrior.WarriorShooterController.WeaponDefinition = weaponDefinition;
        if (weaponDefinition.ShootingAnimation == "")
        {
            _warrior.WarriorAnimationController.StopAttackAnimation();
        }
        else
        {
            _warrior.WarriorAnimationController.SetAttackAnimation(weaponDefinition.ShootingAnimation);
        }

        if (shouldPlayParticle)
        {
            RunEffects.Current.LevelUp.Take(_warrior.WorldPosition + new Vector3(0, 1, 0));
        }
    }

    public void PlayHitScaleAnimation() => _hitFeedback.Play();

    public void CompleteHitScaleAnimation() => _hitFeedback.Complete();

    public void KillHitScaleAnimation() => _hitFeedback.Kill();

    /// <summary>Shrinks the warrior, then deactivates it.</summary>
    public void DisableVisuals()
    {
        _hitFeedback.Kill();
        _warrior.PlayInteractAnimation(0.3f, 0, () => _warrior.Active = false);
    }
}
