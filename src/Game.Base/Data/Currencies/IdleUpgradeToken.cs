namespace Game.Data;

/// <summary>An integer currency: fractional amounts are truncated.</summary>
public sealed class IdleUpgradeToken(PlayerData playerData) : Currency(playerData, CurrencyType.IdleUpgradeToken, null)
{
    public override float GetCurrency() => PlayerData.idleUpgradeToken;

    protected override void Add(float amount) => PlayerData.idleUpgradeToken += (int)amount;

    protected override void SetAmount(float amount) => PlayerData.idleUpgradeToken = (int)amount;
}
