/*
 * Shows one pet's card and holds its effects back until it lands. Setup must come first: it stores
 * the rarity and hides the label and rays, which FadeInEffects then brings in. The rays' Active
 * flag, set in Setup, also decides the sparks and the sound.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>A summoned pet's card. From rare upwards it lands with rays and sparks.</summary>
internal sealed class PetCollectView : Element
{
    private readonly Kit.Card _card = new(240, 300);
    private readonly Kit.Rays _rays = new(560);
    private readonly SparkBurst _sparks = new();
    private readonly HeaderRarityLabel _rarityLabel = new(26) { Position = new(0, -106) };
    private Rarity _rarity = null!;

    public PetCollectView() => Children = [_rays, _card, _rarityLabel, _sparks];

    public void Setup(PetConfig pet)
    {
        _rarity = pet.Rarity;
        _card.Show(_rarity.UiColor, pet.Sprite, pet.Name, level: PetShortcuts.IsUnlocked(pet) ? PetShortcuts.Save.GetPetLevel(pet.PetType) : 0);
        _rarityLabel.SetView(_rarity);
        _rays.Active = _rarity.Quality >= RarityQuality.Rare;
        _rays.Color = Kit.Gold;
        _rays.Alpha = 0;
        _rarityLabel.Alpha = 0;
    }

    public void FadeInEffects()
    {
        _rarityLabel.FadeTo(1, 0.2f);
        _rays.FadeTo(1, 0.2f);
        // Below rare the count is zero; from there on it is five sparks for each step of the
        // quality's number.
        _sparks.Emit(_rays.Active ? 5 * (int)_rarity.Quality : 0, 320, _rarity.Color);
        AudioManager.Instance.PlayAudio(_rays.Active ? AudioTypes.CardUpgrade : AudioTypes.DiamondCollect);
    }
}
