using Engine;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Covers the screen while a purchase is in progress.</summary>
public sealed class IAPUIManager : Component
{
    /// <summary>Input stays blocked this long after a purchase, so that a double click can't buy a second time.</summary>
    public const float BlockSeconds = 0.35f;

    private Canvas? _uiCanvas;
    private Image? _processPurchasePanel;
    private PurchaseDialog? _dialog;

    public bool IsShown => _processPurchasePanel is { Active: true };

    public void ShowProcessPanel()
    {
        _uiCanvas ??= Object.Add(new Canvas { Name = "Purchase", Order = CanvasOrder.Purchase });
        _processPurchasePanel ??= _uiCanvas.Add(new Image
        {
            Anchor = Anchor.Fill,
            Color = Color.Black.Fade(0.6f),
            Children = [new Kit.Icon("hourglass", 160) { Components = [new RadialEffect { TweenDuration = 2 }] }],
        });
        _processPurchasePanel.Active = true;
    }

    /// <summary>Asks the player to confirm the purchase in progress.</summary>
    public void Ask(IAPProduct product, Action<bool> answered)
    {
        _dialog ??= _processPurchasePanel!.Add(new PurchaseDialog());
        _dialog.Init(product, answered);
    }

    protected override void OnCreated()
    {
        PurchaseFlow.OnPurchaseRequested += ShowProcessPanel;
        PurchaseFlow.OnPurchaseCompleted += HideProcessPanel;
    }

    protected override void OnDestroyed()
    {
        PurchaseFlow.OnPurchaseRequested -= ShowProcessPanel;
        PurchaseFlow.OnPurchaseCompleted -= HideProcessPanel;
    }

    private void HideProcessPanel(string productId, bool success)
    {
        _processPurchasePanel?.Active = false;
        _uiCanvas?.Add(new InputBlocker()).DestroyAfter(BlockSeconds);
    }
}
