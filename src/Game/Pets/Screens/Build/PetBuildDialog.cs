using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>The build's random stats, rerolled together for tokens. Locked slots keep theirs and raise the price.</summary>
public sealed class PetBuildDialog : DialogBase
{
    private const float Width = 880, RowHeight = 150, RowsY = 170;

    private readonly ProgressInfoLabel _levelLabel =
        new ProgressInfoLabel(static () => PetShortcuts.Tab.GetCoveringDialog<PetBuildLevelInfoDialog>().Init()).At(120, 28, 640, 114);

    public PetBuildDialog()
        : base("PET BUILD", UIColor.Purple, Width + 80, 510 + PetShortcuts.Config.MaximumPetBuildSlotCount * RowHeight)
    {
        PetBuildButton = new(UIColor.Green, "BUILD")
        {
            Confirmed = Reroll,
            Refused = currency => PetShortcuts.ShowNeedMore(PetBuildButton!, currency),
        };
        Window.Body.AddChildren(_levelLabel, PetBuildButton);
        for (int slot = 0; slot < PetShortcuts.Config.MaximumPetBuildSlotCount; slot++)
        {
            Views.Add(Window.Body.Add(new PetBuildView(slot, ToggleLock).At(0, RowsY + slot * RowHeight, Width, RowHeight - 12)));
        }

        float bottom = RowsY + Views.Count * RowHeight;
        PetBuildButton.At(190, bottom + 16, 500, 156);
    }

    public Kit.CostButton PetBuildButton { get; }

    /// <summary>By slot.</summary>
    public List<PetBuildView> Views { get; } = [];

    public override void Init()
    {
        base.Init();
        PetShortcuts.Tab.Panel.HeaderLabel.DisplayCurrency(CurrencyType.PetBuildToken);
        Refresh(playAnimation: false);
    }

    public override void Exit()
    {
        PetShortcuts.Tab.Panel.HeaderLabel.HideCurrency(CurrencyType.PetBuildToken);
        base.Exit();
    }

    private void Refresh(bool playAnimation)
    {
        var build = PetShortcuts.Build;
        int level = build.GetPetBuildQualityLevel();
        _levelLabel.Show($"Build Level {level}", level, build.GetTotalSpentPetBuildToken(), build.TryGetPetBuildQualityThreshold);
        PetBuildButton.SetCost(CurrencyType.PetBuildToken, build.GetRerollCost());
        Views.ForEach(view => view.RefreshView(playAnimation));
    }

    private void Reroll()
    {
        if (PetShortcuts.Build.TryRerollPetBuild())
        {
            AudioManager.Instance.PlayAudio(AudioTypes.CardUpgrade);
            Refresh(playAnimation: true);
        }
    }

    private void ToggleLock(int slot)
    {
        if (PetShortcuts.Build.TryTogglePetBuildSlotLock(slot))
        {
            Refresh(playAnimation: false);
        }
        else
        {
            UIManager.Instance.NotificationBoxController.DisplayNotification("Locking all build slots is not possible!", Window.Frame, NotificationBoxAnchor.Center, 0, 0.4f);
        }
    }
}
