using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Shows one tooltip at a time. A touch anywhere closes it.</summary>
public sealed class TooltipController : Element
{
    private readonly Button _raycastBlocker;
    private readonly RewardTooltip _rewardTooltip;

    public TooltipController()
    {
        Anchor = Anchor.Fill;
        Add(_raycastBlocker = new Button { Name = "RaycastBlocker", Anchor = Anchor.Fill, Color = Color.Clear, Active = false, OnClick = HideTooltip });
        Add(_rewardTooltip = new RewardTooltip());
    }

    public bool IsShown => _raycastBlocker.Active;

    public void Setup() => _rewardTooltip.HideImmediate();

    /// <param name="position">In canvas coordinates.</param>
    public void DisplayTooltip(RewardInfo rewardInfo, Vector2 position)
    {
        _rewardTooltip.HideImmediate();
        _rewardTooltip.Init(rewardInfo, position);
        ToggleRaycastBlocker(true);
    }

    public void DisplayTooltip(string title, string description, Vector2 position)
    {
        _rewardTooltip.HideImmediate();
        _rewardTooltip.Init(title, description, position);
        ToggleRaycastBlocker(true);
    }

    public void HideTooltip()
    {
        _rewardTooltip.Hide();
        ToggleRaycastBlocker(false);
    }

    public void ToggleRaycastBlocker(bool isOn) => _raycastBlocker.Active = isOn;
}
