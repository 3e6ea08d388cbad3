using Engine;
using Game.Integration;

namespace OmbreluxSocial;

/// <summary>Entry point of the social client: start-up and the player records. Every callback is optional.</summary>
public sealed class Social
{
    public const string PlayerDataStoreKey = "SocialDataStore" + "PlayerDataStoreKey";

    private const string LogTag = "Social";

    private static readonly PerHost<Social> _instance = new(static () => new());

    public static Social Instance => _instance.Value;

    /// <summary>Also raised when the service can't be reached but a player is stored from an earlier start.</summary>
    public event Action? OnInitializeCallback;

    public event Action<string>? OnInitializeFailedCallback;

    public SocialConfig SocialConfig { get; private set; } = new(OmbreluxEnvironment.Production);

    /// <summary>False after an offline start, so that <see cref="Init"/> may be tried again.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>False while the service may hold a newer record than the stored one: after an offline start, or an update whose answer was lost.</summary>
    public bool IsPlayerCurrent { get; private set; }

    private Player StoredPlayer
    {
        get => field ??= SocialDataStore.Load<Player>(PlayerDataStoreKey) ?? new();
        set
        {
            SocialDataStore.Save(PlayerDataStoreKey, field = value);
            Preferences.Flush();
            IsPlayerCurrent = true;
        }
    }

    public void Init(SocialConfig socialConfig)
    {
        SocialConfig = socialConfig;
        if (IsInitialized)
        {
            FailInit("Multiple init requested");
            return;
        }

        FetchPlayer(FinishInit, StartOffline);
    }

    /// <summary>Replaces the stored player with the service's record.</summary>
    public void FetchPlayer(Action onSuccess, Action<string> onError)
    {
        SocialOps.GetPlayer(Store, onError);

        void Store(Player? player)
        {
            if (player == null)
            {
                onError("The answer holds no player.");
                return;
            }

            StoredPlayer = player;
            onSuccess();
        }
    }

    /// <summary>A copy of the stored player.</summary>
    public Player GetPlayer() => StoredPlayer.Clone();

    public string? GetProfilePicture() => StoredPlayer.profilePicture;

    /// <param name="onFailed">The service refused the update.</param>
    /// <param name="onError">The exchange failed.</param>
    public void UpdatePlayer(Player newPlayer, Action? onSuccess = null, Action<string>? onFailed = null, Action<string>? onError = null)
    {
        var sent = newPlayer.Clone();
        SocialOps.UpdatePlayer(newPlayer, Store, Report, onFailed);

        void Report(string error)
        {
            IsPlayerCurrent = false;
            onError?.Invoke(error);
        }

        void Store(Player? answer)
        {
            StoredPlayer = answer ?? sent;
            onSuccess?.Invoke();
        }
    }

    private void FinishInit()
    {
        OnInitializeCallback?.Invoke();
        IsInitialized = true;
    }

    private void StartOffline(string error)
    {
        if (string.IsNullOrEmpty(StoredPlayer.socialId))
        {
            FailInit(error);
            return;
        }

        OmbreluxLog.LogError(LogTag, error);
        OnInitializeCallback?.Invoke();
    }

    private void FailInit(string error)
    {
        OmbreluxLog.LogError(LogTag, error);
        OnInitializeFailedCallback?.Invoke(error);
    }
}
