using Engine;

namespace Game.Levels;

/// <summary>A level's road: its sections, the level end and the era gate.</summary>
public sealed class Road : SceneObject
{
    private readonly List<Section> _sections = [];

    public Section LastSection => _sections[^1];

    public LevelEndEraGate? LevelEndEraGate { get; private set; }

    public void Setup(RoadData roadData)
    {
        var config = GameplayRuntimeConfig.Instance;
        SetupSections(roadData, config.CurrentEra.Theme);
        LevelEndEraGate = LastSection.NodeEnd.Add(new LevelEndEraGate());
        LevelEndEraGate.Setup(config.CurrentTimeline.IsLastEra(config.CurrentEra) ? null : config.GetEraByOffset(1));
        LastSection.NodeStart.GetOrAdd<LevelEnd>().Init(config.CurrentEra.EraDifficulty.LevelEndController, this);
    }

    public void SetupSections(RoadData roadData, EraTheme theme)
    {
        foreach (var record in roadData.SectionDatas)
        {
            Section? section = record.SectionType switch
            {
                SectionType.Shooter or SectionType.Dungeon => new Section(),
                SectionType.LevelEndShooter => new LevelEndSection(),
                _ => null, // LevelEnd has no section of its own; LevelEndSection triggers it
            };
            if (section != null)
            {
                _sections.Add(Add(section));
                section.Init(record);
            }
        }

        if (_sections.Count == 0)
        {
            throw new InvalidDataException("The road has no sections.");
        }

        for (int i = 1; i < _sections.Count; i++)
        {
            _sections[i].WorldPosition = _sections[i].NodeStart.WorldPosition = _sections[i - 1].NodeEnd.WorldPosition;
        }

        Run(BuildStripsAtEndOfFrame(theme));
    }

    /// <summary>Deferred because the level end controller moves the last node.</summary>
    private IEnumerator<Wait> BuildStripsAtEndOfFrame(EraTheme theme)
    {
        yield return Wait.EndOfFrame;
        foreach (var section in _sections)
        {
            section.BuildStrips(theme, section == LastSection ? theme.FogEnd : 0); // the road runs on into the fog
        }

        float sideBeltEndZ = Parent?.Children.OfType<CollectCrowdGate>().Max(static gate => (float?)gate.WorldPosition.Z) ?? float.MinValue;
        Add(new Landscape(theme, _sections[0].NodeStart.WorldPosition.Z, LastSection.NodeEnd.WorldPosition.Z + theme.FogEnd, sideBeltEndZ));
    }
}
