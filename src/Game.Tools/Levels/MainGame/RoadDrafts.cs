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
        [EraType.Prehistoric] = [0, 126, 19, 50, 86, 144, 43, 60, 70, 21, 2, 21, 70, 116],
        [EraType.Egypt] = [82, 0, 133, 5, 83, 27, 118, 42, 1, 0, 99, 11, 56, 125, 37, 26],
        [EraType.Spartan] = [106, 21, 86, 58, 46, 149, 116, 73, 66, 4, 140, 108, 99, 98, 148, 15],
        [EraType.Medieval] = [25, 28, 61, 32, 141, 115, 140, 141, 117, 79, 119, 101, 133, 99, 56, 31],
        [EraType.Pirates] = [81, 5, 86, 97, 124, 141, 24, 96, 7, 147, 148, 54, 53, 75, 40, 20],
        [EraType.Renaissance] = [16, 77, 34, 60, 75],
        [EraType.Viking] = [48, 129, 71, 43, 49, 53, 135, 89, 65, 3, 145, 78, 140, 92, 116, 30],
        [EraType.Samurai] = [119, 116, 67, 135, 130, 6, 70, 145, 117, 68, 117, 108, 108, 67, 140, 72],
        [EraType.Cowboy] = [26, 47, 118, 24, 82],
        [EraType.Modern] = [23, 109, 33, 106, 2, 79, 137, 50, 128, 121, 61, 52, 14, 143, 65, 24],
        [EraType.Mafia] = [51, 58, 63, 8, 62],
        [EraType.Maya] = [7, 62, 77, 12, 121, 13, 143, 42, 118, 33, 64, 38, 121, 117, 90, 120],
        [EraType.Magic] = [97, 63, 38, 55, 126, 92, 99, 102, 55, 86, 4, 138, 2, 76, 9, 60],
        [EraType.Cyberpunk] = [17, 79, 28, 54, 136, 112, 79, 73, 23, 131, 70, 32, 144, 68, 69, 86],
        [EraType.Space] = [20, 147, 143, 148, 52],
    };

    public static int? Find(EraType era, int level) => _drafts.GetValueOrDefault(era)?[level - 1];
}
