using Game.Core;

namespace Game.Progression;

/// <summary>Counts the diamonds spent while the mission runs. The count lives only in the stored progress.</summary>
public sealed class DiamondSpentMission : Mission
{
    private int _justSpent;

    private float Spent => MathF.Round(Data.progress * Target);

    public override void SetStartValue() => Data.progressStartValue = Diamonds.GetCurrency();

    public override void Initialize() => Diamonds.OnCurrencySpent += OnSpent;

    public override void Cleanup() => Diamonds.OnCurrencySpent -= OnSpent;

    public override string GetProgressString() => $"{BalanceFormatter.Format(Spent, 2)} / {BalanceFormatter.Format(Target, 1)}";

    protected override float CalculateProgression() => (Spent + _justSpent) / Target;

    private void OnSpent(float amount)
    {
        _justSpent = (int)amount;
        TryCompleteMission();
        _justSpent = 0;
    }
}
