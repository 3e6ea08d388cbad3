/*
 * Draws the fund's progress from the depth passed to UpdateView, which must be called whenever the
 * depth or the claimable rewards change.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Mine.Screens;

/// <summary>Opens the fund; shows the way to its next step, and a dot while a reward waits.</summary>
public sealed class MineFundButton : Kit.Pressable
{
    private readonly Kit.ProgressBar _progressBar = new(UIColor.Green, size: 28);
    private readonly Kit.NotificationDot _indicator = new();

    public MineFundButton()
    {
        Sprite = Assets.Get<Sprite>("row_gold");
        Children = [new Kit.Icon("chest", 92).CenterAt(64, 54), new Kit.Text("FUND", 36).At(120, 8, 200, 44), _progressBar.At(120, 52, 200, 40), _indicator];
    }

    public void UpdateView(int depth)
    {
        var fund = MineManager.Instance.MineFundController;
        int step = fund.Config.UnitsPerStep;
        _progressBar.Text = $"{depth % step}/{step}";
        // Shows only the part of the current step: depth 37 with steps of 10 gives 0.7, and depth
        // 40 gives 0. Without the cast the integer division would always give 0.
        _progressBar.Progress = depth % step / (float)step;
        _indicator.Active = fund.IsAnyRewardClaimable();
    }
}
