/*
 * The constructor makes a card for each level in the config, and Show refills the same cards for
 * whichever pet is given. A plain Show jumps to the card in force; an animated one scrolls and
 * plays the unlock only if the pet's level is itself a step.
 */
using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>A card for each level at which the owned effect grows; scrolls to the one in force.</summary>
public sealed class PetOwnedEffectsLabel : PetEffectsLabel
{
    // Three whole cards fit.
    private const float CardWidth = 278, Gap = 13;

    private readonly ScrollView _scrollView = new() { Horizontal = true, Vertical = false, Content = new Element { Anchor = Anchor.FillLeft } };
    private readonly List<PetOwnedEffectInfoView> _views = [];

    public PetOwnedEffectsLabel()
        : base("Owned Pet Effect", "Effects that are activated by owning the pet, without the need to equip it.")
    {
        Add(_scrollView.Inset(0, HeadingHeight, 0, 0));
        foreach (var (index, level) in PetShortcuts.Config.GetPetPassiveStatIncreaseLevels().Index())
        {
            _views.Add(_scrollView.Content.Add(new PetOwnedEffectInfoView(level).At(index * (CardWidth + Gap), 0, CardWidth, 170)));
        }

        // The last card has no gap after it: six cards take 6 * 291 - 13 = 1733.
        _scrollView.Content.Size = new(_views.Count * (CardWidth + Gap) - Gap, 0);
    }

    public void Show(PetConfig pet, int petLevel, bool isAnimated)
    {
        int reached = PetShortcuts.Config.GetTargetStatIncreaseLevel(petLevel);
        _views.ForEach(view => view.Show(PetShortcuts.Config.GetPetPassiveStatIncreases(pet.RarityQuality, view.Level), reached));
        // The position centres this card: of six in a width of 860, index 3 gives (873 - 291) /
        // (1733 - 860), about 0.67. If none matches, IndexOf returns -1 and the clamp leads to the
        // start.
        var active = _views.Find(view => view.Level == reached);

        // Computed from the layout: the dialog is still scaled to nothing when it opens.
        var position = new Vector2(Math.Clamp((_views.IndexOf(active!) * (CardWidth + Gap) + (CardWidth - Size.X) / 2) / (_scrollView.Content.Size.X - Size.X), 0, 1), 0);
        if (!isAnimated)
        {
            _scrollView.ScrollPosition = position;
        }
        else if (active?.Level == petLevel)
        {
            _scrollView.ScrollTo(position, 0.2f).Ease(Ease.InOutSine);
            active.PlayUnlockAnimation();
        }
    }
}
