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
        [EraType.Prehistoric] = [0, 96, 12, 92, 75, 137, 67, 55, 88, 28, 91, 68, 10, 110],
        [EraType.Egypt] = [17, 97, 146, 48, 5, 112, 91, 81, 63, 86, 4, 136, 143, 94, 134, 52],
        [EraType.Spartan] = [18, 129, 108, 34, 110, 40, 9, 94, 125, 69, 89, 114, 73, 28, 34, 129],
        [EraType.Medieval] = [47, 94, 40, 38, 100, 47, 111, 22, 6, 80, 84, 44, 1, 77, 118, 75],
        [EraType.Pirates] = [6, 119, 96, 144, 53, 134, 9, 107, 88, 86, 33, 126, 78, 74, 43, 82],
        [EraType.Renaissance] = [16, 17, 4, 74, 139],
        [EraType.Viking] = [39, 20, 112, 124, 86, 106, 27, 138, 74, 79, 23, 74, 96, 86, 20, 107],
        [EraType.Samurai] = [105, 71, 135, 97, 1, 127, 45, 16, 142, 80, 83, 94, 148, 136, 45, 118],
        [EraType.Cowboy] = [3, 77, 23, 9, 98],
        [EraType.Modern] = [3, 52, 67, 119, 56, 85, 136, 149, 26, 104, 115, 105, 5, 25, 132, 27],
        [EraType.Mafia] = [55, 36, 46, 79, 94],
        [EraType.Maya] = [51, 87, 112, 40, 3, 37, 49, 105, 42, 45, 145, 116, 92, 128, 18, 135],
        [EraType.Magic] = [38, 142, 131, 120, 36, 140, 104, 72, 16, 40, 3, 149, 117, 30, 124, 57],
        [EraType.Cyberpunk] = [27, 58, 82, 90, 92, 49, 20, 11, 84, 89, 110, 33, 19, 113, 26, 69],
        [EraType.Space] = [149, 131, 61, 89, 13],
    };

    public static int? Find(EraType era, int level) => _drafts.GetValueOrDefault(era)?[level - 1];
}
