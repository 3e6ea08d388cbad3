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
        [EraType.Prehistoric] = [0, 19, 54, 35, 64, 109, 43, 60, 70, 21, 2, 21, 70, 116],
        [EraType.Egypt] = [82, 0, 133, 5, 31, 27, 118, 106, 1, 0, 99, 130, 56, 5, 37, 40],
        [EraType.Spartan] = [106, 115, 86, 58, 3, 149, 51, 73, 66, 4, 140, 108, 59, 98, 148, 15],
        [EraType.Medieval] = [25, 28, 61, 44, 141, 147, 140, 141, 102, 79, 119, 101, 22, 99, 56, 31],
        [EraType.Pirates] = [107, 5, 86, 33, 74, 141, 24, 107, 7, 147, 62, 127, 53, 75, 40, 45],
        [EraType.Renaissance] = [16, 77, 18, 60, 75],
        [EraType.Viking] = [64, 100, 71, 43, 49, 121, 135, 131, 64, 95, 145, 78, 144, 92, 143, 30],
        [EraType.Samurai] = [119, 116, 67, 135, 130, 6, 70, 36, 117, 126, 117, 58, 108, 67, 140, 72],
        [EraType.Cowboy] = [26, 47, 118, 24, 82],
        [EraType.Modern] = [78, 74, 33, 106, 2, 35, 137, 50, 135, 121, 63, 83, 14, 64, 65, 34],
        [EraType.Mafia] = [51, 58, 63, 133, 62],
        [EraType.Maya] = [7, 117, 77, 61, 126, 13, 143, 70, 62, 33, 64, 38, 110, 41, 90, 133],
        [EraType.Magic] = [49, 63, 38, 37, 126, 122, 99, 102, 55, 2, 110, 116, 2, 20, 113, 59],
        [EraType.Cyberpunk] = [107, 86, 28, 54, 136, 112, 79, 73, 23, 141, 70, 32, 144, 68, 69, 86],
        [EraType.Space] = [20, 147, 143, 148, 52],
    };

    public static int? Find(EraType era, int level) => _drafts.GetValueOrDefault(era)?[level - 1];
}
