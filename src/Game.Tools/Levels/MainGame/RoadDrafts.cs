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
        [EraType.Prehistoric] = [0, 19, 54, 35, 57, 109, 43, 60, 70, 21, 42, 61, 9, 116],
        [EraType.Egypt] = [61, 0, 133, 29, 31, 27, 118, 106, 16, 0, 99, 130, 9, 5, 37, 6],
        [EraType.Spartan] = [35, 115, 66, 58, 3, 149, 51, 73, 66, 4, 29, 108, 59, 98, 61, 15],
        [EraType.Medieval] = [30, 28, 61, 44, 141, 147, 140, 38, 102, 79, 119, 101, 17, 99, 56, 31],
        [EraType.Pirates] = [5, 5, 86, 33, 57, 141, 4, 107, 65, 147, 62, 5, 65, 75, 68, 20],
        [EraType.Renaissance] = [49, 77, 18, 60, 75],
        [EraType.Viking] = [40, 100, 71, 43, 49, 121, 135, 131, 5, 69, 145, 78, 32, 92, 54, 30],
        [EraType.Samurai] = [119, 116, 16, 18, 130, 6, 51, 14, 117, 36, 8, 58, 108, 33, 5, 72],
        [EraType.Cowboy] = [26, 47, 15, 24, 82],
        [EraType.Modern] = [37, 74, 33, 106, 2, 35, 137, 50, 135, 121, 63, 83, 17, 64, 22, 34],
        [EraType.Mafia] = [51, 58, 63, 6, 2],
        [EraType.Maya] = [7, 117, 77, 61, 126, 60, 143, 30, 62, 33, 64, 38, 38, 41, 90, 133],
        [EraType.Magic] = [49, 63, 38, 37, 126, 122, 7, 102, 55, 20, 4, 116, 27, 20, 113, 59],
        [EraType.Cyberpunk] = [47, 86, 28, 54, 6, 112, 8, 73, 23, 141, 70, 32, 144, 68, 69, 86],
        [EraType.Space] = [20, 69, 69, 148, 47],
    };

    public static int? Find(EraType era, int level) => _drafts.GetValueOrDefault(era)?[level - 1];
}
