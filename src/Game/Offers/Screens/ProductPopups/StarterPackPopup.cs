using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

[Popup(PopupType.StarterPack)]
public sealed class StarterPackPopup : IAPProductPopup
{
    public StarterPackPopup()
        : base(UIColor.Purple, new(UIColor.Purple, "ONLY ONCE", "starter_pack", "diamond", "rare_key") { Header = { HasWings = true } }, "starter_pack") => ShowItems();
}
