namespace Game.Progression;

public enum TalentResearchFailureReason
{
    /// <summary>Also the answer when prerequisites are missing; the screens don't offer a start then.</summary>
    None,
    LockedSecondResearchQueue,
    NotAvailableResearchQueue,
    InsufficientFunds,
    MaxedOut,
    AlreadyResearching,
}
