using Engine;
using Game.Core;
using Game.Data;

namespace Game.Integration;

/// <summary>Saved ad state: whether ads are enabled, and each placement's daily counters.</summary>
public sealed class AdData : SaveableData
{
    public bool isAdsEnabled = true;

    /// <summary>Local calendar date, stored without a time zone.</summary>
    public DateTime lastRewardedAdResetDate = Time.LocalNow.DateTime;
    public List<RWAdSourceData> rewardedAdSourceDatas = [];

    public static AdData Current => DataManager.Instance.GetSaveableData<AdData>();

    public override string DataKey => "ad_data";

    /// <summary>Returns the placement's counters, creating them on first use.</summary>
    public RWAdSourceData GetDataByGUID(SerializableGuid guid)
    {
        foreach (var data in rewardedAdSourceDatas)
        {
            if (data.Guid == guid)
            {
                return data;
            }
        }

        var added = new RWAdSourceData { Guid = guid };
        rewardedAdSourceDatas.Add(added);
        return added;
    }

    public void IncrementDailyCount(SerializableGuid guid) => GetDataByGUID(guid).DailyCount++;

    public void IncrementFreeCount(SerializableGuid guid) => GetDataByGUID(guid).FreeCount++;

    public bool IsReachedDailyLimit(RWAdSource source) => !source.IsLimitless && GetDataByGUID(source.Guid).DailyCount >= source.DailyLimit;

    public bool CanClaimableForFree(RWAdSource source) => source.CanClaimForFree && GetDataByGUID(source.Guid).FreeCount < source.FreeCount;

    public void ResetRewardedAdData() => rewardedAdSourceDatas.ForEach(data => data.Reset());

    public void SetAds(bool enabled) => isAdsEnabled = enabled;
}
