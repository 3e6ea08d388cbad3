/*
 * Ties a dialog to one running research. Setup subscribes to the manager, Init stores the talent
 * and opens the dialog, and OnUpdate then either calls the subclass's RefreshView or exits once
 * the talent is no longer being researched.
 */
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>Base class of the dialogs that hurry a research. They refresh every second and close when the research completes.</summary>
public abstract class RunningResearchDialog : DialogBase
{
    protected RunningResearchDialog(string title, float height)
        : base(title, UIColor.Green, 880, height)
    {
    }

    protected static TalentManager Manager => TalentManager.Instance;

    /// <summary>
    /// The cast drops a started minute, so 90 seconds reads "1min".
    /// </summary>
    internal static string TicketTimeText => $"{(int)(Manager.TalentSystemConfig.TimeAmountPerSpeedUpTicket / 60)}min";

    protected Talent Talent { get; private set; } = null!;

    public override void Setup()
    {
        Manager.OnUpdate += OnUpdate;
        Manager.ResearchController.OnResearchCompleted += _ => OnUpdate();
    }

    public virtual void Init(Talent talent)
    {
        // Set before OnUpdate, which checks this talent and passes control to RefreshView.
        Talent = talent;
        Init();
        OnUpdate();
    }

    protected abstract void RefreshView();

    private void OnUpdate()
    {
        if (IsEnabled && Manager.IsTalentResearchActive(Talent))
        {
            RefreshView();
        }
        else
        {
            Exit();
        }
    }
}
