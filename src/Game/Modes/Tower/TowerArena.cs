using System.Numerics;
using Engine;

namespace Game.Modes;

/// <summary>The terrace above the clouds on which a floor is fought. The time of day changes as the player climbs.</summary>
public sealed class TowerArena : SceneObject
{
    private const int FloorsPerSky = 5, CloudCount = 34;
    private const float KeepZ = 29.5f, CloudRange = 46, CloudSpeed = 0.9f;

    private static readonly Vector3[] _spires = [new(-11, -7, 15), new(12, -10, 20), new(-21, 0, 52), new(22, 4, 58)];

    private readonly List<SceneObject> _clouds = [];
    private readonly TowerSky _sky;

    public TowerArena(int floor)
    {
        var skies = TowerConfig.Current.Skies;
        _sky = skies[floor / FloorsPerSky % skies.Count];
        Components = [new Ambience("tower_ambience")];
        AddModel("tower_terrace", Vector3.Zero, _sky.Light);
        AddModel("tower_keep", new Vector3(0, 0, KeepZ), _sky.Light);
        Array.ForEach(_spires, position => AddModel("tower_spire", position, _sky.Light));
        for (int i = 0; i < 6; i++)
        {
            var flame = Add(new ParticleSystem(Assets.Get<Effect>("fire")));
            flame.LocalPosition = new Vector3(i % 2 == 0 ? -3.3f : 3.3f, 2, 7 + i / 2 * 5);
            flame.LocalScale = new Vector3(1.8f);
        }

        var rng = new Rng(floor);
        for (int i = 0; i < CloudCount; i++)
        {
            var cloud = AddModel("tower_cloud", new Vector3(rng.Range(-CloudRange, CloudRange), rng.Range(-17, -11), 6 + i * 2.6f), _sky.Clouds);
            cloud.LocalScale = new Vector3(rng.Range(1.2f, 2.2f));
            _clouds.Add(cloud);
        }
    }

    protected override void OnFirstFrame()
    {
        Sky.TopColor = _sky.Top;
        Sky.BottomColor = _sky.Horizon;
        Sky.FogColor = _sky.Horizon;
        Sky.FogStart = 50;
        Sky.FogEnd = 150;
        foreach (var flame in Children.OfType<ParticleSystem>())
        {
            flame.Play();
        }
    }

    protected override void Update()
    {
        foreach (var cloud in _clouds)
        {
            float x = cloud.LocalPosition.X + CloudSpeed * cloud.LocalScale.X * Time.Delta;
            cloud.LocalPosition = cloud.LocalPosition with { X = x > CloudRange ? -CloudRange : x };
        }
    }

    private SceneObject AddModel(string model, Vector3 position, Color tint) =>
        Add(new SceneObject { Name = model, LocalPosition = position, Components = [new ModelView { Model = Assets.Get<Model>(model), Tint = tint }] });
}
