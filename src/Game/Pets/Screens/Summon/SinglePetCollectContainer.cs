/*
 * Reveals a lone pet at the egg's position, with its details below. CollectAnimation fills the
 * texts, asks the renderer for the model and returns a short sequence to the caller. The model
 * loads in the renderer's own routine, so the animation does not wait for it. Exit empties the
 * platform, after which the model can be unloaded.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>One summoned pet as a model, with its name, rarity and progress.</summary>
internal sealed class SinglePetCollectContainer : Element
{
    private readonly PetsToRawTextureRenderer _renderer = new(1, 1);
    private readonly Kit.Stage _stage;
    private readonly Kit.Sparkles _sparkles = new(860, 800);
    private readonly Element _details = new() { Position = new(0, -400) };
    private readonly Kit.Text _name = new(size: 120) { Position = new(0, 70), Size = new(980, 150) };
    private readonly HeaderRarityLabel _rarity = new(44) { Position = new(0, -40) };
    private readonly Kit.Text _level = new(size: 44) { Position = new(0, -230), Size = new(520, 60) };
    private readonly Kit.ProgressBar _progress = new(UIColor.Blue, size: 38) { Position = new(0, -150), Size = new(520, 62) };

    public SinglePetCollectContainer(Vector2 eggPosition)
    {
        _details.AddChildren(_name, _rarity, _progress, _level);
        Children = [_stage = new Kit.Stage(_renderer, 860, 860) { Position = eggPosition }, _sparkles, _details];
        _sparkles.Position = eggPosition;
    }

    public Sequence CollectAnimation(PetConfig pet)
    {
        Active = true;
        _sparkles.Active = pet.RarityQuality >= RarityQuality.Rare;
        _renderer.DisplayPet(pet.PetType);
        _rarity.SetView(pet.Rarity);
        _name.Text = pet.Name.ToUpperInvariant();
        _progress.ShowEggs(pet);
        _level.Text = PetShortcuts.IsUnlocked(pet) ? $"{PetShortcuts.Save.GetPetLevel(pet.PetType)}" : "";
        // Both tweens run from 0.15 to 0.35 s, while the stage shrinks from 4/3 of its size to
        // full size.
        return Sequence.Of(this)
            .Insert(0.15f, _stage.ScaleTo(1, 0.2f).From(new Vector3(2 / 1.5f)))
            .Insert(0.15f, _details.FadeTo(1, 0.2f).From(0));
    }

    public void Exit() => _renderer.ReleasePetObjects();
}
