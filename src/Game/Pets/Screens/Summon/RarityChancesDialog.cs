/*
 * Lets the player step through levels and see how the chances change, with one row per rarity.
 * Subclasses supply the level range and the chances. Init and both buttons go through Show, which
 * stores the level, limits the buttons and sends the values to the rows.
 */
using Game.Data;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>The chance of each rarity, browsable level by level.</summary>
public abstract class RarityChancesDialog : DialogBase
{
    private const float RowHeight = 100;

    private readonly Kit.Text _levelText = new Kit.Text(size: 64).CenterAt(360, 80, 360, 90);
    private readonly Kit.Button _decreaseButton, _increaseButton;
    private readonly Dictionary<RarityQuality, PetRarityPercentageLabel> _rows = [];
    private int _level;

    protected RarityChancesDialog(string title, List<RarityQuality> rarities)
        : base(title, UIColor.Purple, 800, 324 + rarities.Count * RowHeight)
    {
        Window.Body.Add(_levelText);
        Window.Body.Add(_decreaseButton = new Kit.Button(UIColor.Blue, "-", 64) { OnClick = () => Show(_level - 1, 0.2f) }.At(40, 30, 130, 104));
        Window.Body.Add(_increaseButton = new Kit.Button(UIColor.Blue, "+", 64) { OnClick = () => Show(_level + 1, 0.2f) }.At(550, 30, 130, 104));
        foreach (var (index, rarity) in rarities.Index())
        {
            _rows[rarity] = Window.Body.Add(new PetRarityPercentageLabel(rarity).At(0, 160 + index * RowHeight, 720, RowHeight - 10));
        }
    }

    protected abstract int CurrentLevel { get; }

    protected abstract int MaximumLevel { get; }

    public override void Init()
    {
        base.Init();
        // Zero seconds, so that the rows do not count from a level browsed earlier.
        Show(CurrentLevel, 0);
    }

    protected abstract Dictionary<RarityQuality, float> GetChances(int level);

    private void Show(int level, float seconds)
    {
        _level = level;
        _levelText.Text = $"Lv. {level}";
        // Show does not clamp the level; switching the buttons off at the ends is what keeps
        // browsing between 1 and MaximumLevel.
        _decreaseButton.Interactable = level > 1;
        _increaseButton.Interactable = level < MaximumLevel;
        var chances = GetChances(level);
        foreach (var (rarity, row) in _rows)
        {
            // A rarity missing from this level's chances gets 0, so its row stays in place and
            // dims.
            row.SetNormalizedPercentage(chances.GetValueOrDefault(rarity), seconds);
        }
    }
}
