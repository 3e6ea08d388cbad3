/*
 * Shows one rarity with its chance, which counts towards each new value. The number on screen is
 * kept in _displayed, so a change made in the middle of a count goes on from what the player sees.
 */
using System.Globalization;
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Pets.Screens;

public sealed class PetRarityPercentageLabel : Kit.Panel
{
    private readonly Kit.Text _percentageText = new Kit.Text { Align = Anchor.Right }.Inset(300, 0, 30, 6);
    private float _displayed;

    public PetRarityPercentageLabel(RarityQuality quality)
        : base("row_dark")
    {
        Add(_percentageText);
        if (RarityVisualsConfig.Current.TryGetRarity(quality, out var rarity))
        {
            Add(new HeaderRarityLabel(36) { Anchor = Anchor.Left, Position = new(24, 2) }).SetView(rarity);
        }
    }

    public void SetNormalizedPercentage(float value, float seconds)
    {
        // The count runs on the row and the fade on the text, so both targets have to be cleared.
        Tween.KillAll(this);
        Tween.KillAll(_percentageText);
        Show(seconds > 0 ? _displayed : value);
        Tween.To(this, static row => row._displayed, static (row, shown) => row.Show(shown), value, seconds).Ease(Ease.InOutQuart);
        // A rarity that cannot drop is dimmed, not hidden.
        _percentageText.FadeTo(value > 0 ? 1 : 0.4f, seconds).Ease(Ease.InOutSine);
    }

    private void Show(float value)
    {
        _displayed = value;
        _percentageText.Text = value.ToString("P2", CultureInfo.InvariantCulture);
    }
}
