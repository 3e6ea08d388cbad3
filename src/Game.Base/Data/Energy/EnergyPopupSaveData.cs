namespace Game.Data;

public sealed class EnergyPopupSaveData : SaveableData
{
    /// <summary>How often energy was bought with diamonds today.</summary>
    public int dailyEnergyFromDiamond;

    public static EnergyPopupSaveData Current => DataManager.Instance.GetSaveableData<EnergyPopupSaveData>();

    public override string DataKey => "energy_popup_save_data";

    public void ResetDaily() => CreateDefault();
}
