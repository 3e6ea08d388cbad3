/*
 * Uses one label for both the menu and a run. Init picks the position from the current state and
 * refreshes both texts, so it has to run again when the state moves from one to the other. Exit
 * only hides the label and leaves its texts as they were.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Levels;

namespace Game.Ui;

/// <summary>Shows the current level number and era name.</summary>
[UIScreen(ScreenLayer.Hud, State.Menu, State.InGame)]
public sealed class LevelLabel : StateUIElement
{
    private const string LevelPrefix = "Level ";
    private const float Left = 24, Width = 222, Edge = 10;

    private readonly Kit.Text _levelText = new(size: 46);
    private readonly Kit.Text _eraText = new(size: 32) { Color = Kit.PaleBlue };

    public LevelLabel()
    {
        (Anchor, Position, Size, HitTest) = (Anchor.TopLeft, new(Left, -24), new(Width, 116), HitTestMode.None);
        Children = [new Kit.Panel("shade") { Anchor = Anchor.Fill }, _levelText.At(Edge, 8, Width - 2 * Edge, 58), _eraText.At(Edge, 64, Width - 2 * Edge, 40)];
    }

    public string Text => _levelText.Text;

    public override void Init()
    {
        bool isInMenu = UIManager.Instance.CurrentState == State.Menu;
        (Anchor, Position, Active) = isInMenu ? (Anchor.Top, new Vector2(0, -170), true) : (Anchor.TopLeft, new(Left, -24), true);
        UpdateData();
    }

    public override void Exit() => Active = false;

    /// <summary>The tutorial level is not numbered.</summary>
    public void UpdateData()
    {
        var progress = DataManager.Instance.GetSaveableData<LevelData>();
        // The number is one below the saved index, so an index of 5 reads "Level 4".
        SetLevelText(progress.IsTutorialLevel() ? "Tutorial" : $"{LevelPrefix}{progress.globalLevelIndex - 1}");
        _eraText.Text = GameplayRuntimeConfig.Instance.CurrentEra.EraName;
    }

    /// <summary>
    /// Replaces the level line alone, and only until the next UpdateData writes it again.
    /// </summary>
    public void SetLevelText(string text) => _levelText.Text = text;
}
