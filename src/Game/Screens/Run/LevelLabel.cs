using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Screens;

/// <summary>Counts the levels: on the era card in the menu, and on a plate during a run.</summary>
[UIScreen(ScreenLayer.Hud, State.Menu, State.InGame)]
public sealed class LevelLabel : StateUIElement, ILabel
{
    private const string LevelPrefix = "Level ";

    private readonly Kit.Text _levelText = new();
    private readonly Kit.Panel _plate = new("shade");

    public LevelLabel()
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.None;
        Children = [_plate.At(24, 24, 222, 80), _levelText];
    }

    public override void Init()
    {
        _plate.Active = UIManager.Instance.CurrentState != State.Menu || LevelData.Current.IsTutorialLevel(); // the first level has no era card
        if (_plate.Active)
        {
            _levelText.AutoSize = new(22, 46);
            _levelText.Color = Color.White;
            _levelText.Align = Anchor.Center;
            _levelText.At(34, 33, 202, 58);
        }
        else
        {
            _levelText.AutoSize = new(22, 30);
            _levelText.Color = Kit.Gold;
            _levelText.Align = Anchor.Right;
            _levelText.At(602, EraLabel.Top + 72, 136, 40);
        }

        Active = true;
        UpdateData();
    }

    public override void Exit() => Active = false;

    /// <summary>The number grows with every run. The tutorial has none.</summary>
    public void UpdateData() => SetLevelText(LevelData.Current.IsTutorialLevel() ? "Tutorial" : $"{LevelPrefix}{LevelData.Current.globalLevelIndex - 1}");

    public void SetLevelText(string text) => _levelText.Text = text;
}
