namespace Game;

/// <summary>Tokens are whole: fractions are cut before they are counted.</summary>
public sealed class IdleUpgradeToken(PlayerData playerData) : Currency(playerData, CurrencyType.IdleUpgradeToken, null)
{
    public override float GetCurrency() => PlayerData.idleUpgradeToken;

    protected override void Add(float amount) => PlayerData.idleUpgradeToken += (int)amount;

    protected override void Store(float amount) => PlayerData.idleUpgradeToken = (int)amount;
}
