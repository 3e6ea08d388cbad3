using Game.Data;

namespace Game.Offers;

/// <summary>The saved status of the two lanes of a fund's step.</summary>
public sealed class FundStepStatus
{
    public StepStatus FreeStepStatus;
    public StepStatus PremiumStepStatus;

    public ref StepStatus Lane(bool isPremium) => ref isPremium ? ref PremiumStepStatus : ref FreeStepStatus;
}
