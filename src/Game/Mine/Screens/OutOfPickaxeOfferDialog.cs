using Game.Integration;

namespace Game.Mine.Screens;

/// <summary>Opens when the player tries to dig with a tool that is used up.</summary>
public sealed class OutOfPickaxeOfferDialog : MineOffersDialog
{
    public override void Init()
    {
        if (!IsEnabled)
        {
            base.Init();
            OmbreluxLogger.Current.OutOfPickaxeShowed();
        }
    }
}
