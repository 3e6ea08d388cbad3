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
        [EraType.Prehistoric] = [0, 19, 54, 35, 57, 109, 53, 60, 70, 21, 42, 61, 9, 116],
        [EraType.Egypt] = [61, 31, 133, 29, 30, 27, 118, 13, 16, 0, 99, 130, 9, 5, 37, 6],
        [EraType.Spartan] = [35, 115, 66, 58, 3, 149, 51, 73, 28, 4, 29, 108, 59, 98, 61, 15],
        [EraType.Medieval] = [30, 28, 61, 44, 31, 147, 140, 38, 102, 3, 119, 62, 17, 99, 56, 31],
        [EraType.Pirates] = [36, 60, 5, 33, 57, 141, 4, 107, 14, 147, 62, 5, 65, 75, 68, 59],
        [EraType.Renaissance] = [49, 77, 18, 60, 61],
        [EraType.Viking] = [33, 56, 16, 43, 28, 121, 135, 45, 5, 69, 28, 24, 32, 54, 54, 36],
        [EraType.Samurai] = [119, 116, 16, 18, 130, 64, 51, 14, 117, 36, 8, 58, 108, 33, 5, 72],
        [EraType.Cowboy] = [26, 47, 15, 24, 65],
        [EraType.Modern] = [37, 74, 3, 23, 2, 55, 137, 50, 135, 121, 26, 69, 17, 14, 64, 21],
        [EraType.Mafia] = [51, 58, 63, 6, 2],
        [EraType.Maya] = [7, 117, 48, 61, 126, 60, 143, 30, 69, 33, 64, 38, 38, 41, 90, 133],
        [EraType.Magic] = [49, 63, 38, 37, 22, 122, 7, 102, 55, 20, 58, 116, 27, 20, 113, 55],
        [EraType.Cyberpunk] = [47, 47, 14, 43, 6, 112, 19, 5, 23, 32, 21, 17, 144, 68, 37, 24],
        [EraType.Space] = [20, 30, 10, 54, 47],
    };

    public static int? Find(EraType era, int level) => _drafts.GetValueOrDefault(era)?[level - 1];
}
