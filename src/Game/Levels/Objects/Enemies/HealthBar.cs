using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>A health bar above a character, hidden until the first hit.</summary>
public sealed class HealthBar : WorldProgressBar
{
    private const float HeightOffset = 0.25f;

    public HealthBar(float height)
        : base(length: 0.8f, width: 0.11f, Color.FromHex("#FF4D5E"), tilt: 35)
    {
        LocalPosition = new Vector3(0, height + HeightOffset, 0);
        LocalScale = Vector3.Zero; // not inactive, so that its mesh is built with the level instead of at the first hit
    }

    public float MaxHealth { private get; set; }

    public void UpdateHealth(float health)
    {
        LocalScale = Vector3.One;
        Fill = health / MaxHealth;
    }

    /// <summary>Keeps the bar facing the camera when the character turns.</summary>
    protected override void LateUpdate() => WorldRotation = Quaternion.Identity;
}
