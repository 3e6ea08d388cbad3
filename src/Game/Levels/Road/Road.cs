using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>A level's road: its sections and scenery and, in the main game, what stands at its end.</summary>
public sealed class Road : SceneObject
{
    private readonly List<Section> _sections = [];

    /// <summary>From the middle to the edge, which is as far as the crowd can be steered.</summary>
    public static float HalfWidth => MathF.Abs(PlayerMovementSettings.Current.data.bounds.X);

    public Section LastSection => _sections[^1];

    /// <summary>Null in a dungeon.</summary>
    public LevelEndEraGate? LevelEndEraGate { get; private set; }

    /// <summary>Null in a dungeon.</summary>
    public LevelEndController? LevelEndController { get; private set; }

    /// <summary>Builds a main-game road, with the current era's level end and the gate to the next era.</summary>
    public void Setup(RoadData roadData)
    {
        var era = GameplayRuntimeConfig.CurrentEra;
        SetupSections(roadData, era.Theme);
        LevelEndEraGate = LastSection.NodeEnd.Add(new LevelEndEraGate());
        LevelEndEraGate.Setup(GameplayRuntimeConfig.CurrentTimeline.IsLastEra(era) ? null : GameplayRuntimeConfig.GetEraByOffset(1));
        LevelEndController = Add(era.EraDifficulty.CreateLevelEndController());
        LevelEndController.Init(this);
    }

    public void SetupSections(RoadData roadData, EraTheme theme)
    {
        foreach (var record in roadData.SectionDatas)
        {
            var section = Add(record.SectionType == SectionType.LevelEndShooter ? new LevelEndSection() : new Section());
            section.Init(record);
            _sections.Add(section);
        }

        theme.ApplySky();
        Run(BuildSceneryAtEndOfFrame(theme));
    }

    /// <summary>By then, a wall has moved the road's end, and the collect gates stand, for whose belts the scenery leaves room.</summary>
    private IEnumerator<Wait> BuildSceneryAtEndOfFrame(EraTheme theme)
    {
        yield return Wait.EndOfFrame;
        foreach (var section in _sections)
        {
            section.BuildStrips(theme, section == LastSection ? theme.FogEnd : 0); // the road runs on into the fog
        }

        float sideBeltEndZ = Parent!.Children.OfType<CollectCrowdGate>().Max(static gate => (float?)gate.WorldPosition.Z) ?? float.MinValue;
        Add(new Landscape(theme, _sections[0].NodeStart.WorldPosition.Z, LastSection.NodeEnd.WorldPosition.Z + theme.FogEnd, sideBeltEndZ));
    }
}
