using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;

namespace Game.Champions;

/// <summary>How a skill's projectile or prop looks, and what its hit shows.</summary>
public sealed class SkillLook
{
    /// <summary>Metres towards the camera, so that the target's body doesn't hide the effect.</summary>
    private const float HitEffectLead = 0.9f;

    /// <summary>The model's name; it is loaded when its champion joins the crowd. Empty for none.</summary>
    public string Model = "";
    public float Scale = 1;

    /// <summary>Of the sphere that finds what is hit, in metres.</summary>
    public float Radius = 0.4f;

    /// <summary>Degrees per second around each axis.</summary>
    public Vector3 Spin;

    /// <summary>Colours the trail, beams and ground waves.</summary>
    public Color Color = Color.White;
    public float TrailWidth;

    /// <summary>Laid over the lit model, so that fire and ice seem to glow.</summary>
    public Color Glow = Color.Clear;

    /// <summary>Left behind several times a second while the projectile flies.</summary>
    public Effect? TrailEffect;
    public Effect? HitEffect;

    /// <summary>Radius in metres of the ring that a hit sends over the road; 0 for none.</summary>
    public float WaveRadius;

    /// <summary>True if a hit sounds like an explosion.</summary>
    public bool Explodes;

    /// <summary>Starts loading the model and fills the effects' pools, which are capped: more at once would be indistinguishable.</summary>
    public void Prepare(ObjectPoolData pools)
    {
        if (Model != "")
        {
            Assets.Load<Model>(Model);
        }

        if (HitEffect != null)
        {
            pools.Add(HitEffect, 16, shouldExpand: false);
        }

        if (TrailEffect != null)
        {
            pools.Add(TrailEffect, 64, shouldExpand: false);
        }
    }

    public void PlayHit(Vector3 point)
    {
        HitEffect?.Take(point.WithAddZ(-HitEffectLead));
        if (WaveRadius > 0)
        {
            GroundWave.Show(point, WaveRadius, Color);
        }

        (Explodes ? RunSounds.Current.Explosion : RunSounds.Current.Hit).Play();
    }
}
