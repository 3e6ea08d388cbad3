using Engine;
using Game.Debugging;

namespace Game.Social;

public sealed class PlayerProfileSimulationOptions() : VaskOptions("Player Profile")
{
    public void ResetSocialPlayerProfile()
    {
        var player = SocialPlayerService.Current.GetPlayer();
        player.playerName = "";
        player.country = "";
        player.content = "";
        player.badge = 0;
        player.status = 0;
        player.serverId = 0;
        OmbreluxSocial.Social.Instance.UpdatePlayer(player);
        Preferences.Delete(OmbreluxSocial.Social.PlayerDataStoreKey);
    }
}
