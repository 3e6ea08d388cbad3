using Engine;

namespace Game.Levels;

/// <summary>A level's road: its sections, the level end and the era gate.</summary>
public sealed class Road : SceneObject
{
    private readonly List<Section> _sections = [];
    private LevelEndController? _levelEndController;

    public Section LastSection => _sections[^1];

    public LevelEndEraGate? LevelEndEraGate { get; private set; }

    public void Setup(RoadData roadData)
    {
        var era = GameplayRuntimeConfig.CurrentEra;
        SetupSections(roadData, era.Theme);
        LevelEndEraGate = LastSection.NodeEnd.Add(new LevelEndEraGate());
        LevelEndEraGate.Setup(GameplayRuntimeConfig.CurrentTimeline.IsLastEra(era) ? null : GameplayRuntimeConfig.GetEraByOffset(1));
        _levelEndController = era.EraDifficulty.LevelEndController;
        _levelEndController.Init(this, LastSection.NodeStart);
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
            if (section == null)
            {
                continue;
            }

            Add(section).Init(record);
            if (_sections.Count > 0)
            {
                section.WorldPosition = section.NodeStart.WorldPosition = LastSection.NodeEnd.WorldPosition;
            }

            _sections.Add(section);
        }

        if (_sections.Count == 0)
        {
            throw new InvalidDataException("The road has no sections.");
        }

        Run(BuildStripsAtEndOfFrame(theme));
    }

    protected override void OnDestroyed() => _levelEndController?.Exit();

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
