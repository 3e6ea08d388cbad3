using Engine;
using Game.Core;
using Game.Data;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Claims every open step of a fund track in its dialog.</summary>
internal static class FundBot
{
    /// <param name="button">Opens the dialog.</param>
    public static IEnumerator<Wait> Claim<TDialog>(FundController fund, Element button)
        where TDialog : FundDialog, new()
    {
        if (!fund.IsAnyRewardClaimable())
        {
            yield break;
        }

        yield return Wait.For(Bot.Tap(button));
        yield return Wait.Seconds(FundDialog.GlideSeconds);
        var dialog = UIManager.Instance.GetDialog<TDialog>();
        for (int index = 0; index < fund.ReachedFundCount; index++)
        {
            while (fund.IsAnyRewardClaimable(index))
            {
                if (index != dialog.ActiveFundIndex)
                {
                    dialog.SetActiveFundIndex(index);
                    yield return Wait.Seconds(FundDialog.GlideSeconds);
                }

                int step = fund.GetFundStepDatas(index).FindIndex(static step => step.freeStatus == StepStatus.Claimable || step.premiumStatus == StepStatus.Claimable);
                dialog.Track.List.JumpTo(step, 0.5f, 0.5f);
                yield return Wait.Seconds(dialog.FadeDuration);

                yield return Wait.For(Bot.WaitFor(() => FindClaimButton(dialog) != null, "a step's claim button"));
                yield return Wait.For(Bot.Tap(FindClaimButton(dialog)!));
                yield return Wait.For(Bot.CloseModals(keep: dialog));
                Bot.UsedFeatures.Add(AutoFeature.Funds);
            }
        }
    }

    /// <summary>Only the track counts: a fund's final reward has a claim button too, long before it can be claimed.</summary>
    private static Element? FindClaimButton(FundDialog dialog) =>
        Bot.FindTappable().FindLast(control => control.Parent is RewardContainerUIElement reward && control == reward.ClaimButton && control.FindInParents<FundDialog>() == dialog);
}
