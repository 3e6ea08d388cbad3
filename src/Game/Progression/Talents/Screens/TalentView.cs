/*
 * Draws a talent's tile with its level bar, an hourglass during research and a dot when it
 * deserves attention. The same class serves the tree, the dialogs and the queues. Init derives the
 * whole look from the talent and the manager, so calling it again with the same talent is how a
 * tile is refreshed.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>A talent's tile: dark while locked, blue (purple if special) when available, green while researched, gold when complete.</summary>
public sealed class TalentView : Kit.ItemTile
{
    private readonly bool _isInTree;
    private readonly Kit.ProgressBar _level;
    private readonly Element _researchingView, _indicator;

    /// <param name="isInTree">Only the tree's tiles show a dot and open the talent.</param>
    public TalentView(float side, bool isInTree = false)
        : base(side)
    {
        _isInTree = isInTree;
        // The click handler below is attached in both cases; outside the tree, taps don't reach it
        // because the tile isn't hit.
        HitTest = isInTree ? HitTestMode.Block : HitTestMode.None;
        Clicked += () => TalentsTab.Current.ShowTalentInspectDialog(Talent!);
        _level = Add(new Kit.ProgressBar(UIColor.Blue, size: side * 0.17f).CenterAt(side / 2, side * 0.96f, side * 0.8f, side * 0.25f));
        _researchingView = Add(new Kit.Icon("hourglass", side * 0.4f) { Components = [new RadialEffect { TweenDuration = 3 }] }.CenterAt(side * 0.08f, side * 0.08f));
        _indicator = Add(new Kit.NotificationDot());
    }

    public Talent? Talent { get; private set; }

    /// <summary>True if the talent has been or can be researched.</summary>
    public bool IsOpen { get; private set; }

    public Button TalentInspectButton => this;

    public void Init(Talent talent)
    {
        var manager = TalentManager.Instance;
        var config = talent.Config;
        bool isRunning = manager.IsTalentResearchActive(talent);
        // The first match wins: a special talent is purple only while it is neither complete nor
        // being researched.
        var color = talent.HasReachedMaxLevel ? UIColor.Orange : isRunning ? UIColor.Green : config.IsSpecialTalent ? UIColor.Purple : UIColor.Blue;
        Talent = talent;
        // An active talent stays open without its requirements being checked again.
        IsOpen = talent.IsActive || manager.IsAllTalentPrerequisitesCompleted(talent);
        Show(color, config.TalentSprite);
        // Follows Show, so that the dark panel replaces the sprite of the coloured tile.
        if (!IsOpen)
        {
            Sprite = Assets.Get<Sprite>("panel_dark");
            IsLocked = true;
        }

        _level.ColorVariant = color;
        _level.Text = $"{talent.Level}/{config.MaxLevel}";
        // The cast keeps the fraction: level 2 of 5 gives 0.4, where whole-number division would
        // give 0.
        _level.Progress = talent.Level / (float)config.MaxLevel;
        _researchingView.Active = isRunning;
        // The dot marks talents that can be researched now, except those the manager reports as
        // satisfying another talent's requirement.
        _indicator.Active = _isInTree && manager.IsResearchable(talent) && !manager.IsThisTalentSatisfyOtherTalentPrerequisite(talent);
    }
}
