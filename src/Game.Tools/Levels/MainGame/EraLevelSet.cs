using Game.Data;
using Game.Levels;

namespace Game.Tools;

/// <summary>The main game's levels: a road from the era's <see cref="EraRecipe"/>, then the wall or a wave.</summary>
internal sealed class EraLevelSet : ILevelSet
{
    public const int GentleLevels = 2; // of a new game

    private const float FirstRow = 17;
    private const float BeforeLevelEnd = 13; // the finish line lies 12 m before the level-end section
    private const float LevelEndLength = 40;
    private const float FirstSquadOffset = -32; // before the finish line, so that the fight begins soon after it
    private const float WaveStartOffset = -9;
    private const float SquadDistance = 3.5f;
    private const float TriggerDistance = 0.12f;
    private const int SquadCount = 4;
    private const float PortalDistance = 30; // beyond shot range, so that the wave is seen charging
    private const int Drafts = 500; // of which the best are played, and one is kept
    private const int MaxTrials = 6;
    private const float MaxIdleShare = 0.33f; // of a good player's pay, for one who keeps to an edge
    private const float LongPause = 4.5f; // in seconds without a move
    private const float Rejected = 4; // more than any other fault weighs
    private const int BomberInterval = 6;
    private const int BossHealth = 1300;

    /// <summary>Of eras whose first drafts gave roads on which careless play cost too little, or skills decided too much.</summary>
    private static readonly Dictionary<EraType, int> _firstDrafts = new() { [EraType.Prehistoric] = 500, [EraType.Egypt] = 500, [EraType.Magic] = 1000 };

    /// <summary>The levels whose upgrades a player has when the roads' strengths are compared.</summary>
    private static readonly int[] _armies = [3, 5, 7];

    /// <summary>
    /// Enemy count and health of the wave, per level of a hard era. Each enemy that gets through costs at least one warrior, so a wave must
    /// outnumber the crowd, or any crowd beats it without a shot.
    /// </summary>
    private static readonly (int Count, int Health)[] _waves = [(36, 160), (40, 230), (40, 180), (44, 390), (40, 340)];

    public string Name => "eras";

    /// <summary>The one era to build; null for all.</summary>
    public EraType? Only { get; init; }

    /// <summary>All eras at once, because playing the roads takes a while.</summary>
    public IEnumerable<(string Path, LevelSpawnData Data)> Build() => GameContent.Current.Timelines.GetActiveTimelineList()
        .SelectMany(static (timeline, index) => timeline.Eras.Select((era, slot) => (Timeline: index + 1, Slot: slot + 1, era.EraType)))
        .Where(era => Only == null || era.EraType == Only)
        .Select(static era => HostThread.Start(() => BuildEra(era.Timeline, era.Slot)))
        .ToList()
        .SelectMany(static levels => levels.Result);

    /// <param name="slot">The era's number in the timeline.</param>
    private static List<(string Path, LevelSpawnData Data)> BuildEra(int timeline, int slot)
    {
        var era = GameContent.Current.Timelines.GetActiveTimelineList()[timeline - 1].Eras[slot - 1];
        var roads = new List<RoadLikeness>();
        var levels = new List<LevelSpawnData>();
        int[] numbers = [.. era.LevelSettings.sortedLevels.Union(era.LevelSettings.randomLevels)];
        foreach (int number in numbers)
        {
            bool isGentle = era.Number == 1 && number <= GentleLevels;
            bool isPlayed = !isGentle && era.EraDifficulty.DifficultyType != EraDifficultyType.Hard && era.LevelSettings.sortedLevels.Contains(number);
            var drafts = Enumerable.Range(_firstDrafts.GetValueOrDefault(era.EraType), Drafts)
                .Select(draft => Build(era, number, draft))
                .OrderBy(draft => new RoadLikeness(draft).To(roads) + new RoadWorth(draft).Unfairness + GetIdleness(draft, isGentle))
                .Where(static draft => !RoadSight.FindHidden(draft.SpawnDatas, draft.SpawnDatas).Any());
            var best = isPlayed ? PickByPlaying(drafts.Where(AsksForMoves).DefaultIfEmpty(drafts.First()).Take(MaxTrials), (timeline, slot, number)) : drafts.First();
            roads.Add(new RoadLikeness(best));
            levels.Add(best);
        }

        bool isOrdered = era.Number > 1 && era.EraDifficulty.DifficultyType != EraDifficultyType.Hard;
        int[] order = isOrdered ? Order(levels, roads, (timeline, slot)) : [.. Enumerable.Range(0, levels.Count)];
        return [.. numbers.Select((number, i) => (
            LevelFiles.GetFullLevelPath(era.GetEraFolderName(), number),
            TrainVeterans(levels[order[i]], GetVeteranLevel(number) - GetVeteranLevel(numbers[order[i]]))))];

        int GetVeteranLevel(int number) => GetCrowd(era, number).VeteranLevel;
    }

    /// <summary>Veterans of a later level would make a small crowd several times as strong.</summary>
    private static LevelSpawnData TrainVeterans(LevelSpawnData road, int levels)
    {
        foreach (var machine in road.SpawnDatas.OfType<TimeMachineSpawnData>().Where(static machine => machine.HumanLevel > 0))
        {
            machine.HumanLevel += levels;
        }

        return road;
    }

    private static ExpectedCrowd GetCrowd(Era era, int number)
    {
        int level = GetDifficulty(era, number);
        bool isHard = era.EraDifficulty.DifficultyType == EraDifficultyType.Hard;
        bool isFirst = GameContent.Current.Timelines.GetActiveTimelineList().Any(timeline => timeline.Eras[0] == era);
        float scale = MathF.Pow(GameContent.Current.Balance.ScalePerEra, era.Number - 1);
        return new(era.Number, level, headStart: isHard ? 3 : isFirst ? 0 : 2, firstDamage: isHard || level < 3 ? 4 : 12, scale);
    }

    /// <summary>The levels that only repeat are as hard as the last one.</summary>
    private static int GetDifficulty(Era era, int number) => Math.Min(number, era.LevelSettings.LevelCount);

    private static int[] Order(List<LevelSpawnData> levels, List<RoadLikeness> likeness, (int Timeline, int Era) place)
    {
        var strengths = levels.ConvertAll(road => _armies.Average(level => new RoadTrial((place.Timeline, place.Era, level), road).GetStrength()));
        return new RoadOrder(strengths, likeness).Find();
    }

    /// <summary>The first road that pays little to a player who doesn't steer, or else the one that pays him least.</summary>
    private static LevelSpawnData PickByPlaying(IEnumerable<LevelSpawnData> drafts, (int Timeline, int Era, int Level) progress)
    {
        LevelSpawnData? best = null;
        float least = float.MaxValue;
        foreach (var draft in drafts.TakeWhile(_ => least > MaxIdleShare))
        {
            float share = new RoadTrial(progress, draft).GetIdleShare();
            (best, least) = share < least ? (draft, share) : (best, least);
        }

        return best!;
    }

    private static bool AsksForMoves(LevelSpawnData road) => new RoadPauses(road).LongestSeconds <= RoadPauses.MaxSeconds;

    /// <summary>0 if the road asks for a move often enough. The first levels may pay players who don't steer yet.</summary>
    private static float GetIdleness(LevelSpawnData road, bool isGentle)
    {
        float pause = new RoadPauses(road).LongestSeconds;
        float idleness = MathF.Max(0, pause - LongPause) + (pause > RoadPauses.MaxSeconds ? Rejected : 0);
        return isGentle ? idleness : idleness + new RoadWorth(road).Idleness + (new RoadSides(road).IsOneSided ? Rejected : 0);
    }

    private static LevelSpawnData Build(Era era, int number, int draft)
    {
        var road = new RoadBuilder(seed: draft * 10000 + era.Number * 100 + number) { Z = FirstRow };
        int level = GetDifficulty(era, number);
        bool isHard = era.EraDifficulty.DifficultyType == EraDifficultyType.Hard;
        var recipe = EraRecipe.All[era.EraType];
        var plan = RoadPlan.For(era.Number, number, isHard);
        var threat = recipe.Threats[number % recipe.Threats.Length];
        var crowd = GetCrowd(era, number);
        var rows = new RowBuilder(road, plan, threat, era.Number, level, crowd);
        rows.Add(rows.IsTutorial ? EraRecipe.Tutorial : plan.Draw(recipe, number, road));

        float levelEnd = road.Z + BeforeLevelEnd;
        float end = levelEnd + LevelEndLength;
        if (isHard)
        {
            AddWave(road, levelEnd, level, crowd.Scale, hasBoss: level == era.LevelSettings.LevelCount);
            end = road.Z + PortalDistance;
        }

        return road.Finish((SectionType.Shooter, levelEnd), (SectionType.LevelEndShooter, end));
    }

    /// <summary>The wave comes in squads: a steady trickle would die at the edge of shot range and never threaten.</summary>
    private static void AddWave(RoadBuilder road, float levelEnd, int level, float scale, bool hasBoss)
    {
        var (count, health) = _waves[Math.Min(level, _waves.Length) - 1];
        int squadSize = count / SquadCount;
        road.Z = levelEnd + FirstSquadOffset;
        for (int i = 1; i <= count; i++)
        {
            bool isBoss = hasBoss && i == count / 2;
            var enemy = new LevelEndEnemySpawnData
            {
                LevelEndEnemyType = isBoss ? LevelEndEnemyType.Boss : i % BomberInterval == 0 ? LevelEndEnemyType.Bomber : LevelEndEnemyType.Standard,
                IsRandomEnemyLevel = true,
                RandomEnemyLevelRange = new IntRange { x = level, y = level + 2 },
                EnemyHealth = (int)((isBoss ? BossHealth : health) * scale),
            };
            road.Add(enemy, 0);
            road.Z = i == squadSize ? levelEnd + WaveStartOffset : road.Z + (i % squadSize == 0 && i < count ? SquadDistance : TriggerDistance);
        }
    }
}
