using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>An era's scenery on both sides of the road, and its skyline, which keeps its distance from the camera.</summary>
public sealed class Landscape : SceneObject
{
    private const float RoadEdge = 6.2f;
    private const float SideBeltWidth = 1.4f; // the part that lies beyond the road's edge
    private const float GroundY = -0.5f;
    private const float Depth = 3.5f;
    private const float Spacing = 8;
    private const float MaxTurn = 25;

    // Props grow out of the ground between these distances from the camera, so they neither pop in nor hide the skyline.
    private const float AppearDistance = 122;
    private const float FullSizeDistance = 80;

    private readonly SceneObject _skyline;
    private readonly List<(SceneObject Object, float Scale)> _props = [];
    private readonly float _skylineDistance, _sideBeltEndZ;

    /// <param name="sideBeltEndZ">Up to here, the left scenery leaves room for the belt of a <see cref="CollectCrowdGate"/>.</param>
    public Landscape(EraTheme theme, float fromZ, float toZ, float sideBeltEndZ = float.MinValue)
    {
        _sideBeltEndZ = sideBeltEndZ;
        _skylineDistance = theme.FogEnd;
        _skyline = Add(new SceneObject
        {
            Name = "Skyline",
            Components = [new ModelView { Model = LoadModels([theme.Skyline]).FirstOrDefault(), IsBackdrop = true }],
        });

        var models = LoadModels(theme.Scenery);
        var rng = new Rng((int)toZ); // a level's scenery is the same on every load
        for (int row = 0; models.Length > 0 && fromZ + row * Spacing < toZ; row++)
        {
            AddProp(models[row % models.Length], -1, fromZ + row * Spacing, rng);
            AddProp(models[(row + models.Length / 2) % models.Length], 1, fromZ + (row + 0.5f) * Spacing, rng);
        }
    }

    /// <summary>A missing or damaged decorative model is only logged, since the level is playable without it.</summary>
    internal static Model[] LoadModels(List<string> names)
    {
        var models = new List<Model>();
        foreach (string name in names.Where(static name => name != ""))
        {
            try
            {
                models.Add(Assets.Get<Model>(name));
            }
            catch (InvalidDataException exception)
            {
                Log.Write(exception.Message);
            }
        }

        return [.. models];
    }

    protected override void OnCreated() => LateUpdate();

    protected override void LateUpdate()
    {
        float cameraZ = Camera.Main?.WorldPosition.Z ?? 0;
        _skyline.WorldPosition = new Vector3(0, GroundY, cameraZ + _skylineDistance);
        foreach (var (prop, scale) in _props)
        {
            float growth = Math.Clamp((cameraZ + AppearDistance - prop.LocalPosition.Z) / (AppearDistance - FullSizeDistance), 0, 1);
            prop.Active = growth > 0;
            var size = new Vector3(scale * growth * (2 - growth));
            if (growth > 0 && prop.LocalScale != size)
            {
                prop.LocalScale = size;
            }
        }
    }

    private void AddProp(Model model, int side, float z, Rng rng)
    {
        float scale = rng.Range(0.8f, 1.05f);
        float radius = MathF.Max(model.Bounds.Size.X, model.Bounds.Size.Z) / 2;
        float edge = RoadEdge + (side < 0 && z - radius < _sideBeltEndZ ? SideBeltWidth : 0);
        var prop = Add(new SceneObject
        {
            Name = "Scenery",
            LocalPosition = new Vector3(side * (edge + radius * scale + rng.Range(0, Depth)), GroundY, z + rng.Range(-1.5f, 1.5f)),
            LocalAngles = new Vector3(0, rng.Range(-MaxTurn, MaxTurn), 0),
            Components = [new ModelView { Model = model, ShadowRadius = radius * 1.35f }],
        });
        _props.Add((prop, scale));
    }
}
