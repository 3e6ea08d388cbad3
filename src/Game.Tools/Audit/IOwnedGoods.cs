using Game.App;

namespace Game.Tools;

/// <summary>What a feature sells. The audits find every class by reflection, and fail on a payment without its goods.</summary>
internal interface IOwnedGoods
{
    /// <summary>A number for each kind of goods, in lower case. It must grow with every purchase.</summary>
    IEnumerable<(string Name, double Value)> Read(VaskDB game);
}
