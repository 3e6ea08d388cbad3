using Game.Core;

namespace Game.Pass;

/// <summary>A quest that counts the events of one bus.</summary>
internal sealed class EventQuest<T> : Quest
    where T : IEvent
{
    private readonly EventBinding<T> _binding;

    /// <param name="getAmount">What an event adds to the count; 0 if it doesn't match.</param>
    public EventQuest(QuestData data, Func<T, float> getAmount)
        : base(data) => _binding = new(context => Count(getAmount(context)));

    protected override void SetListening(bool isOn)
    {
        base.SetListening(isOn);
        Listen(_binding, isOn);
    }

    private void Count(float amount)
    {
        if (amount > 0)
        {
            SetProgressValue((CurrentValue + amount) / TargetValue);
        }
    }
}
