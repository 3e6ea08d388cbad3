using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>The cubes of an <see cref="XpStation"/>. Inner layers replace the outer one as it empties, so that they never run out.</summary>
internal sealed class XpTower : SceneObject
{
    private const float PopDuration = 0.3f;

    private readonly XpStationData _settings = XpStationData.Current;
    private readonly List<List<SceneObject>> _layers = []; // the visible ones, outermost first
    private readonly int _eraNumber;
    private int _emptiedCount;
    private int _removedCount;
    private float _layerShift = 1;

    public XpTower(int eraNumber)
    {
        _eraNumber = eraNumber;
        OuterLayer = GetLayer(0);
        for (int layer = 0; layer < XpStationData.VisibleLayerCount; layer++)
        {
            _layers.Add(BuildLayer(layer));
        }
    }

    public XpLayer OuterLayer { get; private set; }

    /// <summary>That of the layer that appears next.</summary>
    public Color NextColor => GetLayer(_layers.Count).Color;

    /// <summary>Where the next cube comes off.</summary>
    public Vector3 NextCubePosition => NextCube.WorldPosition;

    /// <summary>Only visible cubes have objects, so the count is mapped proportionally onto them.</summary>
    private SceneObject NextCube => _layers[0][_removedCount * _layers[0].Count / _settings.CubeCountPerLayer];

    private int CubesPerRow => _settings.CubeCountPerLayer / _settings.LayerRowCount;

    /// <returns>True if it was the last one of its layer.</returns>
    public bool RemoveCube()
    {
        NextCube.Active = false;
        if (++_removedCount < _settings.CubeCountPerLayer)
        {
            return false;
        }

        AddLayer();
        return true;
    }

    protected override void Update()
    {
        if (_layerShift < 1)
        {
            _layerShift = MathF.Min(1, _layerShift + Time.Delta / PopDuration);
            PlaceLayers(Ease.OutBack.Overshoot(3).Evaluate(_layerShift));
        }
    }

    /// <param name="shift">0 puts every layer at the radius of the next inner one, 1 at its own.</param>
    private void PlaceLayers(float shift)
    {
        for (int layer = 0; layer < _layers.Count; layer++)
        {
            float radius = MathF.Max(0.1f, _settings.EndLayerRadius - _settings.InnerLayerOffset * (layer + 1 - shift));
            foreach (var cube in _layers[layer])
            {
                var position = cube.LocalPosition;
                cube.LocalPosition = (Vector3.Normalize(position with { Y = 0 }) * radius) with { Y = position.Y };
            }
        }
    }

    /// <summary>Creates only the visible cubes: the top row, and the front half of the outer layers.</summary>
    private List<SceneObject> BuildLayer(int layer)
    {
        var cubes = new List<SceneObject>();
        float radius = _settings.EndLayerRadius - _settings.InnerLayerOffset * layer;
        for (int row = _settings.LayerRowCount - 1; row >= 0; row--)
        {
            for (int i = CubesPerRow - 1; i >= 0; i--)
            {
                if (row < _settings.LayerRowCount - 1 && (layer > 1 || i <= CubesPerRow / 2))
                {
                    continue;
                }

                var (sin, cos) = MathF.SinCos(MathF.Tau * i / CubesPerRow);
                cubes.Add(Add(new SceneObject
                {
                    Name = "Cube",
                    LocalPosition = new Vector3(radius * cos, _settings.LayerRowHeight * row, radius * sin),
                    LocalAngles = new Vector3(Rng.Shared.Range(-10, 10), -360f * i / CubesPerRow, Rng.Shared.Range(-10, 10)),
                    Components = [new ModelView { Model = Assets.Get<Model>("xp_cube"), Tint = GetLayer(layer).Color }],
                }));
            }
        }

        return cubes;
    }

    /// <param name="layer">0 for the outer one.</param>
    private XpLayer GetLayer(int layer) => XpLayer.Get(_emptiedCount + layer, _eraNumber);

    /// <summary>Shifts the layers outwards and adds a new innermost layer.</summary>
    private void AddLayer()
    {
        _removedCount = 0;
        _layerShift = 0;
        _emptiedCount++;
        OuterLayer = GetLayer(0);
        for (int layer = 0; layer < _layers.Count; layer++)
        {
            var color = GetLayer(layer).Color;
            foreach (var cube in _layers[layer])
            {
                cube.Active = true;
                cube.Get<ModelView>().Tint = color;
            }
        }
    }
}

/// <summary>One layer of cubes of an <see cref="XpTower"/>.</summary>
/// <param name="CubeHealth">The damage that knocks off a cube.</param>
/// <param name="CubeValue">The XP that a cube gives.</param>
internal readonly record struct XpLayer(int CubeHealth, int CubeValue, Color Color)
{
    /// <summary>
    /// With the values 1, 2, 4, 8 and so on in the table, the cubes of the first five layers cost 2, 4, 8, 16 and 32 damage in era 1, and give
    /// 1, 2, 4, 2 and 4 XP. In era 5 they cost 2, 64, 128, 256 and 512, and give 16, 32, 64, 2 and 64.
    /// </summary>
    /// <param name="number">0 for the layer that is the outer one at first.</param>
    public static XpLayer Get(int number, int eraNumber)
    {
        var table = XpStationData.Current.Layers;
        int first = Math.Min(eraNumber - 1, table.Count - 2);
        int value = number < XpStationData.VisibleLayerCount
            ? table[Math.Min(first + number, table.Count - 2)].Value
            : GetHealth(number - XpStationData.VisibleLayerCount); // a layer that grows back is worth what the one before it has cost
        return new XpLayer(GetHealth(number), value, table[(first + number) % table.Count].Color);

        // The first layer is as soft in every era.
        int GetHealth(int layer) => table.GetItemInRange(layer == 0 ? 1 : first + layer + 1).Value;
    }
}
