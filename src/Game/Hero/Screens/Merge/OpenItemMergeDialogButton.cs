using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Opens the merge dialog. Enabled, with a dot, while something can be merged.</summary>
public sealed class OpenItemMergeDialogButton : Kit.Button
{
    private readonly Kit.NotificationDot _indicator;
    private bool _isStale = true;

    public OpenItemMergeDialogButton(TabBase tab)
        : base(UIColor.Purple, "MERGE")
    {
        _indicator = Add(new Kit.NotificationDot());
        Clicked += () => tab.GetDialog<HeroItemV2MergeDialog>().Init();
        HeroItemV2SaveController.OnHeroItemDataChanged += OnHeroItemDataChanged;
    }

    /// <summary>Refreshes once a frame at most, because one tap can merge hundreds of items.</summary>
    protected override void Update()
    {
        base.Update();
        if (_isStale)
        {
            _isStale = false;
            Interactable = _indicator.Active = HeroManager.Instance.ItemV2Controller.IsAnyItemMergeable();
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        HeroItemV2SaveController.OnHeroItemDataChanged -= OnHeroItemDataChanged;
    }

    private void OnHeroItemDataChanged(HeroItemV2 item) => _isStale = true;
}
