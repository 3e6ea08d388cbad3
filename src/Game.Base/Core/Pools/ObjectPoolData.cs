using Engine;

namespace Game.Core;

/// <summary>A group of pools that are prewarmed and reset together.</summary>
public sealed class ObjectPoolData
{
    private readonly List<ObjectPoolItem> _itemsToPool = [];
    private bool _isPopulated;

    /// <summary>Registers a template for prewarming, immediately if the group is already populated. Duplicates are ignored.</summary>
    public void Add(Template template, int amount, bool shouldExpand = true)
    {
        foreach (var existing in _itemsToPool)
        {
            if (existing.ObjectToPool == template)
            {
                return;
            }
        }

        var item = new ObjectPoolItem(template, amount, shouldExpand);
        _itemsToPool.Add(item);
        if (_isPopulated)
        {
            item.Populate();
        }
    }

    public void PopulatePool()
    {
        _isPopulated = true;
        foreach (var item in _itemsToPool)
        {
            item.Populate();
        }
    }

    public void ReturnEveryPooledObjectToPool()
    {
        foreach (var item in _itemsToPool)
        {
            PoolHelper.ReturnEveryPooledObjectToPool(item.ObjectToPool);
        }
    }

    public void LogPoolsGetInstanceAttemptsReport()
    {
        foreach (var item in _itemsToPool)
        {
            item.LogGetInstanceAttemptsReport();
        }
    }
}
