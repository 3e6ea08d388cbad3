using Engine;

namespace Game.Data;

/// <summary>
/// The standard way to pay a reward: grant it, save the game, and only then show it, so that quitting during an animation
/// loses nothing. Works without any UI.
/// </summary>
public static class RewardGranter
{
    private static readonly HostEvent<Action<List<(RewardType Type, float Amount)>>> _displayRequested = new();

    /// <summary>Raised once the rewards are saved; the UI opens the rewards dialog in response.</summary>
    public static event Action<List<(RewardType Type, float Amount)>> DisplayRequested { add => _displayRequested.Add(value); remove => _displayRequested.Remove(value); }

    /// <summary>
    /// Runs a custom grant action and saves, even if the action throws after paying a part of the reward. Grants inside the action
    /// are saved with it: a rule may be a whole purchase by itself, or a part of another.
    /// </summary>
    public static T Grant<T>(Func<T> grant) => DataManager.Instance.SaveAfter(grant);

    /// <inheritdoc cref="Grant{T}"/>
    public static void Grant(Action grant) => Grant(() =>
    {
        grant();
        return true;
    });

    /// <summary>Credits exactly the given amount, without multipliers, and saves.</summary>
    /// <param name="claim">Marks the reward as claimed or charges its price; runs first and is part of the same save.</param>
    public static void Grant(CurrencyOperationData currency, Action? claim = null) => Grant(() =>
    {
        claim?.Invoke();
        CurrencyManager.Instance.IncreaseCurrencyNonMultiplier(currency);
    });

    /// <summary>Executes the reward commands and saves. A reward that can't be granted throws before anything changes.</summary>
    /// <param name="claim">Marks the reward as claimed or charges its price; runs first and is part of the same save.</param>
    /// <returns>The rewards to show to the player.</returns>
    public static List<(RewardType Type, float Amount)> Grant(IEnumerable<RewardInfo> rewards, RewardSource source, Action? claim = null)
    {
        var factory = new RewardFactory(EnergyManager.Instance.EnergyController, source);
        var commands = rewards.Select(reward => CreateCommand(factory, reward, source)).ToList();
        return Grant(() =>
        {
            claim?.Invoke();
            return commands.ConvertAll(static command =>
            {
                var (type, amount, _) = command.Execute();
                return (type, amount);
            });
        });
    }

    /// <param name="grant">Pays the rewards and returns the ones to show.</param>
    public static void GrantAndShow(Func<List<(RewardType Type, float Amount)>> grant) => Show(Grant(grant));

    /// <summary>Shows what a rule has granted and saved.</summary>
    public static void Show(List<(RewardType Type, float Amount)> rewards) => _displayRequested.Listeners?.Invoke(rewards);

    /// <summary>The factory knows only the rewards of reward tracks; other currencies, such as coins, are paid as they are.</summary>
    private static IRewardCommand CreateCommand(RewardFactory factory, RewardInfo reward, RewardSource source)
    {
        var currency = reward.RewardType.AsCurrencyType();
        return currency == CurrencyType.None
            ? factory.CreateRewardCommand(reward)
            : factory.TryCreateRewardCommand(reward) ?? new CurrencyRewardCommand(currency, reward.Amount, source, isMultiplied: false);
    }
}
