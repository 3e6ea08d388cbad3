using Engine;
using Game.Data;

namespace Game.Offers;

public sealed class BlessingsOfferConfig
{
    public List<Blessing> Blessings = [];

    /// <summary>The activations needed to leave a blessing level.</summary>
    public List<IncreaseByLevelData> LevelUpCounts = [];

    public static BlessingsOfferConfig Current => Tables.Get<BlessingsOfferConfig>("offers/blessings");

    public int GetLevelUpCount(int level) => (int)IncreaseByLevelData.GetIncreaseValue(LevelUpCounts, level);
}
