/*
 * Chooses attribution tokens and raises them through the Attribution event. SendRevenueEvents
 * picks at most one token for the size of a single revenue amount, then runs CheckDynamicEvents,
 * which tests the rules against the level monitor's variables. Dynamic tokens are remembered in
 * preferences and not raised again; revenue tokens are not remembered and can repeat.
 */
using Engine;

namespace Game.Integration;

/// <summary>Sends attribution tokens for ad revenue thresholds and dynamic events.</summary>
public sealed class PavlorEventUtils
{
    private const string Tag = "[PavlorEventUtils]";
    private const string SentTokensKey = "PV_Sent_Tokens";
    private const char Separator = ' ';

    private static readonly PerHost<PavlorEventUtils> _instance = new(static () => new());

    /// <summary>
    /// Tokens are stored as one space-separated string, so a token must not contain a space.
    /// </summary>
    private readonly HashSet<string> _sentTokens = [.. Preferences.Get(SentTokensKey, "").Split(Separator, StringSplitOptions.RemoveEmptyEntries)];
    private bool _isDisabledLogged;

    private PavlorEventUtils()
    {
    }

    /// <summary>Fetched from the publisher; empty if no service is configured.</summary>
    public List<DynamicEvent> DynamicEvents { get; set; } = [];

    /// <summary>Receives each token. The default only logs, since no attribution service is integrated.</summary>
    public event Action<string> Attribution = static token => OmbreluxLog.Log(Tag, "Token: " + token);

    public static PavlorEventUtils GetInstance() => _instance.Value;

    /// <param name="revenue">The revenue of a single ad.</param>
    public void SendRevenueEvents(float revenue)
    {
        var tokens = ServiceSettings.Current;
        // The first matching arm wins, so only the highest threshold reached sends a token: 7
        // gives Revenue_5, and 0.5 gives none.
        string token = revenue switch
        {
            >= 10 => tokens.Revenue_10,
            >= 5 => tokens.Revenue_5,
            >= 2 => tokens.Revenue_2,
            >= 1 => tokens.Revenue_1,
            _ => "",
        };
        if (token != "")
        {
            Attribution(token);
        }

        CheckDynamicEvents();
    }

    public void CheckDynamicEvents()
    {
        if (OmbreluxCore.Instance is not { } core)
        {
            return;
        }

        if (core.OpenResponse.internal_config is not { dynamic_events_enabled: true })
        {
            // Logged once, since this check runs after every revenue update.
            if (!_isDisabledLogged)
            {
                OmbreluxLog.Log(Tag, "Dynamic Events Disabled");
            }

            _isDisabledLogged = true;
            return;
        }

        if (DynamicEvents.Count == 0)
        {
            OmbreluxLog.Log(Tag, "No dynamic events to check");
            return;
        }

        // One snapshot serves all rules of this pass.
        var variables = core.LevelMonitor.GetVariables();
        foreach (var rule in DynamicEvents)
        {
            if (!_sentTokens.Contains(rule.token) && rule.Evaluate(variables))
            {
                Attribution(rule.token);
                _sentTokens.Add(rule.token);
                // Saved at once, so that a later launch does not send the token again.
                Preferences.Set(SentTokensKey, string.Join(Separator, _sentTokens));
                Preferences.Flush();
            }
        }
    }
}
