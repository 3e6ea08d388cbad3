using Game.Data;
using Game.Ui;

namespace Game.Mine.Screens;

public sealed class MineShopDialog : MineOffersDialog
{
    private readonly HeaderLabel _headerLabel;

    public MineShopDialog()
        : base("MINE SHOP", UIColor.Orange) => _headerLabel = Add(new HeaderLabel());

    public override void Init()
    {
        base.Init();
        _headerLabel.Init("", [CurrencyType.Diamond], [CurrencyType.Pickaxe]);
    }

    public override void Exit()
    {
        _headerLabel.Exit();
        base.Exit();
    }
}
