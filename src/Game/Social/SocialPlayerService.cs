using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Levels;

namespace Game.Social;

using SocialClient = OmbreluxSocial.Social;
using SocialPlayer = OmbreluxSocial.Player;

/// <summary>
/// Keeps the player's record on the social service up to date. Updates are sent one at a time, each built from the service's
/// current record, so an upload can never bring an old name back.
/// </summary>
public sealed class SocialPlayerService
{
    public const string DefaultPlayerProfilePictureName = "base";

    private readonly Queue<PlayerUpdate> _pendingUpdates = [];
    private bool _isUpdating;

    public event Action? OnPlayerUpdateSucceed;

    /// <summary>The service refused an update.</summary>
    public event Action<string>? OnPlayerUpdateFailed;

    /// <summary>An update did not reach the service, or its answer was unreadable.</summary>
    public event Action<string>? OnPlayerUpdateErrored;

    public static SocialPlayerService Current => SocialManager.Instance.SocialPlayerService;

    public bool IsSocialServiceActiveAndInitialized { get; private set; }

    public bool IsFeatureUnlock => !FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(NavigationState.PlayerProfile);

    public PlayerProfileSaveController SaveController { get; private set; } = null!;

    public void Init()
    {
        if (IsSocialServiceActiveAndInitialized || !Settings.Get<PlayerProfileRemoteConfig>().data.IsActive)
        {
            return;
        }

        SaveController = new(PlayerProfilePersistentData.Current);
        EventBusManager.Listen<LevelCompleteEventContext>(OnLevelCompleted);
        ChampionsSaveController.OnChampionUnlocked += OnChampionUnlocked;
        IsSocialServiceActiveAndInitialized = true;
    }

    /// <summary>A copy of the stored player.</summary>
    public SocialPlayer GetPlayer() => SocialClient.Instance.GetPlayer();

    /// <summary>The first avatar stands in for a picture that the catalogue lacks.</summary>
    public PlayerAvatarConfig GetPlayerAvatar() =>
        PlayerProfileUIAssets.Current.TryGetPlayerAvatarWithId(SocialClient.Instance.GetProfilePicture(), out var avatar) ? avatar : PlayerProfileUIAssets.Current.PlayerAvatars[0];

    /// <param name="onAnswer">Receives the outcome of this very request.</param>
    public void UpdatePlayerName(string playerName, Action<PlayerUpdateResult>? onAnswer = null) => Enqueue(new(playerName, null, onAnswer));

    public void UpdatePlayerProfilePicture(string profilePicture) => Enqueue(new(null, profilePicture, null));

    /// <summary>Uploads progress and equipment. Every update carries them, so one that is already waiting does as well.</summary>
    public void UpdatePlayerInventory()
    {
        if (_pendingUpdates.Count == 0)
        {
            Enqueue(new(null, null, null));
        }
    }

    public void TryUpdatePlayerInventory()
    {
        if (IsSocialServiceActiveAndInitialized && IsFeatureUnlock)
        {
            UpdatePlayerInventory();
        }
    }

    private static void Notify(string message, Action raise)
    {
        VaskLogger.Log(message, LogCategoryType.Social);
        raise();
    }

    private void Enqueue(PlayerUpdate update)
    {
        _pendingUpdates.Enqueue(update);
        SendNext();
    }

    private void SendNext()
    {
        if (_isUpdating || !_pendingUpdates.TryDequeue(out var update))
        {
            return;
        }

        _isUpdating = true;
        if (SocialClient.Instance.IsPlayerCurrent)
        {
            Upload();
        }
        else
        {
            SocialClient.Instance.FetchPlayer(Upload, OnError);
        }

        void Upload()
        {
            var player = GetPlayer();
            player.playerName = update.Name ?? player.playerName;
            player.profilePicture = update.Picture ?? player.profilePicture;
            player.content = SocialPlayerContent.ToJson(SocialPlayerContent.FromSave());
            SocialClient.Instance.UpdatePlayer(
                player,
                () => Finish(PlayerUpdateResult.Stored, "Player update success!", () => OnPlayerUpdateSucceed?.Invoke()),
                error => Finish(PlayerUpdateResult.Refused, $"Player update failed: {error}.", () => OnPlayerUpdateFailed?.Invoke(error)),
                OnError);
        }

        void OnError(string error) => Finish(PlayerUpdateResult.Unreachable, $"Player update error: {error}.", () => OnPlayerUpdateErrored?.Invoke(error));

        void Finish(PlayerUpdateResult result, string message, Action raise)
        {
            _isUpdating = false;
            SendNext();
            Notify(message, raise);
            update.OnResponse?.Invoke(result);
        }
    }

    private void OnLevelCompleted(LevelCompleteEventContext context)
    {
        if (context.CompletionContext == CompletionContext.Level)
        {
            TryUpdatePlayerInventory();
        }
    }

    private void OnChampionUnlocked(ChampionType championType)
    {
        if (PlayerProfileUIAssets.Current.PlayerAvatars.Find(avatar => avatar.championType == championType) is { } avatar)
        {
            SaveController.SetPlayerAvatarNewUnlocked(avatar);
        }
    }

    /// <summary>Null keeps the stored name or picture.</summary>
    private sealed record PlayerUpdate(string? Name, string? Picture, Action<PlayerUpdateResult>? OnResponse);
}
