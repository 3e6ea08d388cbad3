using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Tutorials;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>
/// An egg rises, shakes and cracks, and the summoned pets come out. A tap cracks it, finishes the reveal or closes the dialog. A pet whose
/// eggs are complete joins at once; after a summon of many, each such pet is presented by itself.
/// </summary>
public sealed class PetCollectDialog : RevealDialog
{
    private const float EggSeconds = 2;

    private static readonly Vector2 _eggPosition = new(0, 150);

    private readonly PetEggToRawTextureRenderer _egg = new();
    private readonly Kit.Rays _rays = new(2300) { Position = _eggPosition };
    private readonly Kit.Glow _glow = new(1400) { Position = _eggPosition };
    private readonly Kit.Glow _flash = new(2600, 0) { Position = _eggPosition };
    private readonly SparkBurst _sparks = new() { Position = _eggPosition };
    private readonly SinglePetCollectContainer _single = new(_eggPosition);
    private readonly MultiplePetCollectContainer _multiple = new(_eggPosition);
    private List<PetConfig> _pets = [];
    private Coroutine _eggOpeningRoutine;
    private Sequence _petsCollectSequence;

    public PetCollectDialog()
        : base(UIColor.Blue, "")
    {
        Scene.Add(new Element { Children = [_rays, _glow, new Kit.Stage(_egg, 960, 960) { Position = _eggPosition }, _single, _multiple, _flash, _sparks] });
        Hint.Position = new(0, -800);
        Add(EquipButton);
        EquipButton.Clicked += Equip;
    }

    /// <summary>Shown with a new pet.</summary>
    public Kit.Button EquipButton { get; } = new(UIColor.Green, "EQUIP", 60) { Position = new(0, -698), Size = new(480, 140), Active = false };

    public Button BackgroundRaycaster => ExitButton!;

    public bool IsCracked { get; private set; }

    public override bool IsAnimationPlaying => !IsCracked || !_petsCollectSequence.IsDone;

    private Rarity BestRarity => _pets.MaxBy(static pet => pet.RarityQuality)!.Rarity;

    public void Init(List<PetType> collectedPets)
    {
        _pets = [.. PetsUtils.GetConfigs(PetShortcuts.Config, collectedPets)];
        if (_pets.Count > 0)
        {
            Init();
            IsCracked = _single.Active = _multiple.Active = Ribbon.Active = Hint.Active = EquipButton.Active = false;
            _eggOpeningRoutine.Stop();
            _eggOpeningRoutine = Run(PetsCollectRoutine());
        }
    }

    public override void Exit()
    {
        _eggOpeningRoutine.Stop();
        _petsCollectSequence.Kill();
        _single.Exit();
        _pets.ForEach(static pet => PetShortcuts.Tab.InventoryContainer.PetInventoryViews[pet.PetType].PlayScaleUpTween());
        base.Exit();
    }

    protected override void Continue()
    {
        if (_pets.Count > 1 && FindCompletePet() is { } pet)
        {
            _pets = [pet];
            _multiple.Active = false;
            PlayPetCollectSequence();
        }
        else
        {
            base.Continue();
        }
    }

    protected override void CompleteAnimation()
    {
        if (IsCracked)
        {
            _petsCollectSequence.Complete();
        }
        else
        {
            _eggOpeningRoutine.Stop();
            PlayPetCollectSequence();
        }
    }

    /// <summary>While the egg shakes, its glow takes on the colour of the rarest pet inside.</summary>
    private IEnumerator<Wait> PetsCollectRoutine()
    {
        const float ShakeSeconds = EggSeconds - PetEggToRawTextureRenderer.SpawnSeconds;
        Tween.KillAll(_glow);
        _glow.Color = Color.White;
        _glow.Alpha = 0.5f;
        _rays.Color = Color.White;
        _rays.Alpha = 0.12f;
        _egg.Init();
        _egg.StartSpawnAnimation();
        AudioManager.Instance.PlayAudio(AudioTypes.CardPurchase);
        yield return Wait.Seconds(PetEggToRawTextureRenderer.SpawnSeconds);

        _egg.StartShakeAnimation(ShakeSeconds);
        Tween.To(_glow, static glow => glow.Color, static (glow, color) => glow.Color = color, BestRarity.Color, ShakeSeconds);
        _glow.FadeTo(1, ShakeSeconds);
        yield return Wait.Seconds(ShakeSeconds);
        PlayPetCollectSequence();
    }

    /// <summary>A pet that only waits to be unlocked. The tutorial lets the player do that.</summary>
    private PetConfig? FindCompletePet() => TutorialManager.Instance.ActiveTutorial != null ? null
        : _pets.Find(static pet => PetShortcuts.Save.GetPetUnlockStatus(pet.PetType) == PetUnlockStatus.Unlockable);

    private void Equip()
    {
        var pet = _pets[0].PetType;
        Exit();
        PetShortcuts.Tab.TogglePetEquipped(pet);
    }

    private void PlayPetCollectSequence()
    {
        var rarity = BestRarity;
        int rank = (int)BestRarity.Quality;
        bool isNew = _pets is [var single] && PetShortcuts.Save.GetPetUnlockStatus(single.PetType) == PetUnlockStatus.Unlockable;
        EquipButton.Active = isNew && FindCompletePet() != null && PetShortcuts.Save.TryUnlockPet(_pets[0].PetType);
        IsCracked = Ribbon.Active = true;
        _egg.PlayCrackAnimation();
        Tween.KillAll(_glow);
        _glow.Color = rarity.Color;
        _glow.Alpha = 1;
        _rays.Alpha = 0.2f + 0.08f * rank;
        _flash.FadeTo(0, 0.3f + 0.15f * rank).From(1);
        _sparks.Emit(14 + 10 * rank, 600 + 90 * rank, rarity.Color);
        AudioManager.Instance.PlayAudio(rarity.Quality >= RarityQuality.Epic ? AudioTypes.LevelComplete : AudioTypes.CardAnimation);
        Ribbon.Show(rarity.UiColor, _pets.Count > 1 ? "EGGS FOUND!" : isNew ? "NEW PET!" : "EGG FOUND!");
        Ribbon.ScaleTo(1, 0.35f).From(Vector3.Zero).Ease(Ease.OutBack);
        _petsCollectSequence = (_pets.Count == 1 ? _single.CollectAnimation(_pets[0], showsProgress: !EquipButton.Active) : _multiple.CollectAnimation(_pets)).OnComplete(() => Hint.Active = true);
    }
}
