using Engine;

namespace Game.Integration;

/// <summary>Tracks this installation's lifetime value (LTV) from ads and purchases.</summary>
public sealed class LtvManager
{
    private const string RevenueKey = "LtvManagerltv_storage_key";
    private const string ConversionKey = "LtvManagercv_history";
    private const string PurchasesKey = "LtvManageriap_ltv_storage_key";

    private static readonly PerHost<LtvManager> _instance = new(static () => new());

    private LtvManager() => IsBuyer = IapLifetimeRevenue > 0;

    public float LifeTimeRevenue { get; private set; } = Preferences.Get(RevenueKey, 0f);

    public int ConversionValue { get; private set; } = Preferences.Get(ConversionKey, -1);

    public float IapLifetimeRevenue { get; private set; } = Preferences.Get(PurchasesKey, 0f);

    public bool IsBuyer { get; private set; }

    public static LtvManager GetInstance() => _instance.Value;

    public void UpdateRevenue(float rev)
    {
        LifeTimeRevenue += rev;
        Persist(RevenueKey, LifeTimeRevenue);
        PavlorEventUtils.GetInstance().SendRevenueEvents(rev);
    }

    public void UpdateConversionValue(int conversionValue)
    {
        ConversionValue = conversionValue;
        Persist(ConversionKey, conversionValue);
    }

    public void UpdateIAPRevenue(float rev)
    {
        IsBuyer = true;
        IapLifetimeRevenue += rev;
        Persist(PurchasesKey, IapLifetimeRevenue);
    }

    private static void Persist<T>(string key, T value)
        where T : IParsable<T>
    {
        Preferences.Set(key, value);
        Preferences.Flush();
    }
}
