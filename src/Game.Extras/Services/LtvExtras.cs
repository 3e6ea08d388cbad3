using Engine;
using Game.Integration;

namespace Game.Extras;

/// <summary>The purchases' part of <see cref="LtvManager"/>.</summary>
public static class LtvExtras
{
    private const string ConversionKey = "LtvManagercv_history";
    private const string PurchasesKey = "LtvManageriap_ltv_storage_key";

    extension(LtvManager manager)
    {
        public int ConversionValue => Preferences.Get(ConversionKey, -1);

        public float IapLifetimeRevenue => Preferences.Get(PurchasesKey, 0f);

        public bool IsBuyer => manager.IapLifetimeRevenue > 0;

        public void UpdateConversionValue(int conversionValue)
        {
            Preferences.Set(ConversionKey, conversionValue);
            Preferences.Flush();
        }

        public void UpdateIAPRevenue(float rev)
        {
            Preferences.Set(PurchasesKey, manager.IapLifetimeRevenue + rev);
            Preferences.Flush();
        }
    }
}
