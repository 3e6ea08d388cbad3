using Engine;

namespace Game;

/// <summary>Where the player is: the number of the level, and the era.</summary>
public sealed class LevelLabel : StateUIElement
{
    private const string LevelPrefix = "Level ";

    private readonly Kit.Words _levelText = new(size: 46);
    private readonly Kit.Words _eraText = new(size: 32) { Color = Kit.Pale };

    public LevelLabel()
        : base(State.Menu, State.InGame)
    {
        (Pin, Position, Size, Touches) = (Pin.TopLeft, new(24, -24), new(270, 116), Touches.None);
        Children = [new Kit.Plate("shade") { Pin = Pin.Fill }, _levelText.At(12, 8, 246, 58), _eraText.At(12, 64, 246, 40)];
    }

    public string Text => _levelText.Text;

    public override void Init()
    {
        Active = true;
        UpdateData();
    }

    public override void Exit() => Active = false;

    /// <summary>The first level only teaches: it doesn't count.</summary>
    public void UpdateData()
    {
        var progress = DataManager.Instance.GetSaveableData<LevelData>();
        SetLevelText(progress.IsTutorialLevel() ? "Tutorial" : $"{LevelPrefix}{progress.globalLevelIndex - 1}");
        _eraText.Text = GameplayRuntimeConfig.Instance.CurrentEra.EraName;
    }

    public void SetLevelText(string text) => _levelText.Text = text;
}
