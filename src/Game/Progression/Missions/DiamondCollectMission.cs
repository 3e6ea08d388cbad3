namespace Game.Progression;

/// <summary>Counts the diamonds held when the mission starts and all those collected since.</summary>
public sealed class DiamondCollectMission : Mission
{
    public override void SetStartValue() => Data.progressStartValue = 0;

    public override void Initialize()
    {
        Diamonds.OnCurrencyCollect += OnCollected;
        Diamonds.OnCurrencySpent += OnSpent;
    }

    public override void Cleanup()
    {
        Diamonds.OnCurrencyCollect -= OnCollected;
        Diamonds.OnCurrencySpent -= OnSpent;
    }

    public override string GetProgressString() => $"{MathF.Round(Data.progress * Target)} / {Target}";

    protected override float CalculateProgression() => MathF.Max(0, Diamonds.GetCurrency() - Data.progressStartValue) / Target;

    private void OnCollected(float amount) => TryCompleteMission();

    private void OnSpent(float amount) => Data.progressStartValue -= amount;
}
