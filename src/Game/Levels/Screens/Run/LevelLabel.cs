using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Counts the runs: on the era card in the menu, and on a plate with the era's name during a run.</summary>
[UIScreen(ScreenLayer.Hud, State.Menu, State.InGame)]
public sealed class LevelLabel : StateUIElement, ILabel
{
    private const string RunPrefix = "Run ";
    private const float Width = 222, Edge = 10;

    private readonly Kit.Text _levelText = new();
    private readonly Kit.Text _eraText = new(size: 32) { Color = Kit.PaleBlue };
    private readonly Kit.Panel _plate = new("shade");

    public LevelLabel()
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.None;
        _plate.At(24, 24, Width, 116).Add(_eraText.At(Edge, 64, Width - 2 * Edge, 40));
        Children = [_plate, _levelText];
    }

    public override void Init()
    {
        _plate.Active = UIManager.Instance.CurrentState != State.Menu || LevelData.Current.IsTutorialLevel(); // the first level has no era card
        if (_plate.Active)
        {
            _levelText.AutoSize = new(22, 46);
            _levelText.Color = Color.White;
            _levelText.Align = Anchor.Center;
            _levelText.At(24 + Edge, 32, Width - 2 * Edge, 58);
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

    /// <summary>The number grows with every run, won or lost. The tutorial has none.</summary>
    public void UpdateData()
    {
        SetLevelText(LevelData.Current.IsTutorialLevel() ? "Tutorial" : $"{RunPrefix}{LevelData.Current.globalLevelIndex - 1}");
        _eraText.Text = GameplayRuntimeConfig.Instance.CurrentEra.EraName;
    }

    public void SetLevelText(string text) => _levelText.Text = text;
}
