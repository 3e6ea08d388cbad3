using System.Numerics;
using Engine;

namespace Game.Player;

/// <summary>A weapon's model, grip, bullet type and attack animation.</summary>
public sealed class WeaponDefinition
{
    /// <summary>Asset name of the weapon's model; empty for none.</summary>
    public string WeaponPrefab = "";
    public BulletType BulletType;

    /// <summary>The bone that holds the weapon.</summary>
    public string Hand = "hand.R";
    public Vector3 LocalPositionAtHand;

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 LocalRotationAtHand;
    public float Scale = 1;

    /// <summary>The clip whose animation event fires a shot. If empty, the weapon doesn't attack.</summary>
    public string ShootingAnimation = "attack";

    /// <summary>Puts the weapon into a model's hand. Returns null for a weapon without a model.</summary>
    /// <param name="spare">A detached attachment to reuse.</param>
    public ModelAttachment? AttachTo(ModelView view, ModelAttachment? spare = null)
    {
        if (WeaponPrefab == "")
        {
            return null;
        }

        var angles = LocalRotationAtHand * (MathF.PI / 180);
        var model = Assets.Get<Model>(WeaponPrefab);
        var attachment = spare ?? new ModelAttachment(model, Hand);
        attachment.Model = model;
        attachment.Bone = Hand;
        attachment.Visible = true;
        attachment.LocalTransform = Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromYawPitchRoll(angles.Y, angles.X, angles.Z) *
            Matrix4x4.CreateTranslation(LocalPositionAtHand);
        view.Attachments.Add(attachment);
        return attachment;
    }
}
