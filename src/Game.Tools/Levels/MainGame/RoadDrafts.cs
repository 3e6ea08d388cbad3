using Game.Data;

namespace Game.Tools;

/// <summary>
/// The draft to keep of each road, by level. On these the automatic player breaks about as much of the wall, so that a run gets
/// further by its upgrades instead of the luck of the road. Remove an era's row after a change of its recipe:
/// <see cref="RoadWorth"/> then estimates its drafts.
/// </summary>
internal static class RoadDrafts
{
    private static readonly Dictionary<EraType, int[]> _drafts = new()
    {
        [EraType.Prehistoric] = [0, 78, 120, 92, 52, 7, 41, 55, 135, 113, 82, 13, 73, 33],
        [EraType.Egypt] = [11, 27, 77, 136, 100, 50, 88, 106, 33, 139, 40, 128, 59, 68, 37, 36],
        [EraType.Spartan] = [21, 66, 70, 84, 67, 18, 68, 124, 120, 69, 61, 50, 67, 60, 86, 16],
        [EraType.Medieval] = [42, 103, 149, 115, 51, 122, 67, 35, 8, 123, 2, 15, 62, 55, 26, 72],
        [EraType.Pirates] = [7, 119, 23, 96, 79, 99, 58, 25, 109, 23, 83, 91, 24, 91, 131, 66],
        [EraType.Renaissance] = [16, 132, 123, 58, 139],
        [EraType.Viking] = [18, 130, 72, 102, 6, 73, 3, 138, 74, 114, 102, 74, 96, 22, 16, 107],
        [EraType.Samurai] = [0, 92, 92, 34, 65, 40, 111, 16, 53, 8, 6, 81, 55, 62, 5, 109],
        [EraType.Cowboy] = [1, 17, 8, 62, 23],
        [EraType.Modern] = [13, 142, 62, 54, 61, 85, 75, 103, 135, 101, 115, 19, 58, 13, 129, 47],
        [EraType.Mafia] = [72, 96, 22, 8, 28],
        [EraType.Maya] = [38, 24, 141, 13, 14, 81, 125, 142, 36, 147, 102, 2, 62, 74, 95, 59],
        [EraType.Magic] = [38, 43, 99, 19, 63, 4, 20, 131, 52, 95, 37, 57, 49, 18, 17, 78],
        [EraType.Cyberpunk] = [120, 33, 44, 144, 43, 49, 86, 30, 109, 71, 70, 32, 137, 115, 106, 72],
        [EraType.Space] = [50, 32, 85, 1, 46],
    };

    public static int? Find(EraType era, int level) => _drafts.GetValueOrDefault(era)?[level - 1];
}
