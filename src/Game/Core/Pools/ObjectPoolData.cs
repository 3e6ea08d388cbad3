using Engine;

namespace Game;

/// <summary>A set of pools that are filled and called back together.</summary>
public sealed class ObjectPoolData
{
    private readonly List<ObjectPoolItem> _itemsToPool = [];
    private bool _isPopulated;

    /// <summary>Have a template's things made in advance: at the start of the game, or now if that is past. A second time does nothing.</summary>
    public void Add(Template template, int amount, bool shouldExpand = true)
    {
        foreach (var known in _itemsToPool)
        {
            if (known.ObjectToPool == template)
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
