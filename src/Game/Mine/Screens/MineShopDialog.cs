using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Mine.Screens;

public sealed class MineShopDialog : MineOffersDialog
{
    private readonly HeaderLabel _headerLabel;

    public MineShopDialog()
        : base("MINE SHOP") => _headerLabel = Add(new HeaderLabel());

    /// <summary>The mine's balances, which stand in the same place.</summary>
    private static HeaderLabel HeaderBehind => UIManager.Instance.GetScreen<MinePanel>().HeaderLabel;

    public override void Init()
    {
        base.Init();
        _headerLabel.Init("", [CurrencyType.Diamond], [CurrencyType.Pickaxe]);
        HeaderBehind.Visible = false;
    }

    public override void Exit()
    {
        _headerLabel.Exit();
        HeaderBehind.Visible = true;
        base.Exit();
    }

    /// <summary>The shop appears and disappears at once.</summary>
    protected override Sequence PlayFadeIn() => Sequence.Of(this);

    protected override Sequence PlayFadeOut() => Sequence.Of(this);
}
