using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;

namespace Game.Player;

/// <summary>Manages a warrior's model, weapon and hit feedback.</summary>
public sealed class WarriorVisualsController(WarriorBase warrior)
{
    private readonly HitFeedback _hitFeedback = new(warrior);
    private string _model = "";
    private ModelAttachment? _currentWeapon;

    public ModelView View { get; } = new() { ShadowRadius = 0.75f };

    /// <summary>Approximate, for effects: the hand's usual place in the attack pose.</summary>
    public Vector3 RightHandPosition => warrior.ToWorld(new Vector3(0.25f, 0.9f, 0.3f));

    public void SetModel(string name)
    {
        if (_model != name)
        {
            _model = name;
            View.Model = Assets.Get<Model>(name);
            warrior.WarriorAnimationController.OnModelChanged();
        }
    }

    public void SetSkin(Color skin) => View.Tint = skin;

    public void SetWeaponDefinition(WeaponDefinition weaponDefinition, bool shouldPlayParticle)
    {
        SetWeapon(weaponDefinition);
        warrior.WarriorShooterController.WeaponDefinition = weaponDefinition;
        if (weaponDefinition.ShootingAnimation == "")
        {
            warrior.WarriorAnimationController.StopAttackAnimation();
        }
        else
        {
            warrior.WarriorAnimationController.SetAttackAnimation(weaponDefinition.ShootingAnimation);
        }

        if (shouldPlayParticle)
        {
            RunEffects.Current.Upgrade.Take(RightHandPosition);
        }
    }

    /// <summary>Swaps only the model in the hand.</summary>
    public void SetWeapon(WeaponDefinition weaponDefinition)
    {
        if (_currentWeapon != null)
        {
            View.Attachments.Remove(_currentWeapon);
        }

        _currentWeapon = weaponDefinition.AttachTo(View, _currentWeapon);
    }

    public void ToggleWeapon(bool status) => _currentWeapon?.Visible = status;

    public void PlayHitScaleAnimation() => _hitFeedback.Play();

    /// <summary>Shrinks the warrior, then deactivates it.</summary>
    public void DisableVisuals()
    {
        _hitFeedback.Kill();
        warrior.PlayInteractAnimation(0.3f).OnCompleteWithTarget(static target => ((SceneObject)target).Active = false);
    }
}
