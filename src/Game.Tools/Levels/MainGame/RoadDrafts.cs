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
        [EraType.Prehistoric] = [0, 96, 99, 108, 75, 138, 126, 107, 43, 139, 135, 102, 5, 26],
        [EraType.Egypt] = [7, 88, 97, 10, 127, 97, 69, 48, 47, 105, 129, 45, 44, 97, 117, 83],
        [EraType.Spartan] = [1, 80, 98, 24, 133, 128, 89, 136, 121, 44, 72, 26, 148, 90, 40, 103],
        [EraType.Medieval] = [4, 113, 105, 37, 32, 106, 87, 35, 97, 93, 77, 107, 88, 61, 7, 62],
        [EraType.Pirates] = [1, 148, 108, 74, 66, 119, 103, 106, 68, 111, 79, 7, 4, 8, 28, 60],
        [EraType.Renaissance] = [24, 148, 9, 31, 148],
        [EraType.Viking] = [8, 104, 128, 2, 101, 8, 101, 29, 126, 66, 138, 95, 141, 117, 118, 143],
        [EraType.Samurai] = [69, 24, 65, 7, 1, 92, 12, 43, 68, 8, 143, 96, 13, 132, 79, 55],
        [EraType.Cowboy] = [2, 19, 14, 22, 13],
        [EraType.Modern] = [8, 93, 108, 79, 143, 50, 23, 19, 111, 93, 95, 132, 104, 49, 121, 49],
        [EraType.Mafia] = [102, 11, 34, 129, 8],
        [EraType.Maya] = [1, 119, 33, 28, 107, 80, 81, 111, 11, 9, 69, 86, 106, 143, 112, 77],
        [EraType.Magic] = [10, 89, 107, 10, 146, 133, 47, 52, 38, 31, 63, 65, 130, 72, 97, 55],
        [EraType.Cyberpunk] = [11, 70, 114, 73, 66, 9, 88, 17, 79, 136, 50, 90, 56, 19, 96, 32],
        [EraType.Space] = [48, 101, 138, 82, 102],
    };

    public static int? Find(EraType era, int level) => _drafts.GetValueOrDefault(era)?[level - 1];
}
