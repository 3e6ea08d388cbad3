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
    private readonly Queue<PetConfig> _waiting = []; // to be presented by themselves
    private List<PetConfig> _summoned = [], _shown = [];
    private Coroutine _eggOpeningRoutine;
    private Sequence _petsCollectSequence;

    public PetCollectDialog()
        : base(UIColor.Blue, "")
    {
        Scene.Add(new Element { Children = [_rays, _glow, new Kit.Stage(_egg, 960, 960) { Position = _eggPosition }, _single, _multiple, _flash, _sparks] });
        Add(EquipButton);
        EquipButton.Clicked += Equip;
    }

    /// <summary>Shown with a new pet if a slot is empty, or if it brings more than one of the pets that follow the player.</summary>
    public Kit.Button EquipButton { get; } = new(UIColor.Green, "EQUIP", 60) { Position = new(0, -698), Size = new(480, 140), Active = false };

    public Button BackgroundRaycaster => ExitButton!;

    public bool IsCracked { get; private set; }

    public override bool IsAnimationPlaying => !IsCracked || !_petsCollectSequence.IsDone;

    private Rarity BestRarity => _shown.MaxBy(static pet => pet.RarityQuality)!.Rarity;

    public void Init(List<PetType> collectedPets)
    {
        _summoned = _shown = [.. PetShortcuts.Config.GetConfigs(collectedPets)];
        _waiting.Clear();
        if (_summoned.Count > 1)
        {
            _summoned.ForEach(_waiting.Enqueue);
        }

        if (_summoned.Count > 0)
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
        _summoned.ForEach(static pet => PetShortcuts.Tab.InventoryContainer.PetInventoryViews[pet.PetType].PlayScaleUpTween());
        base.Exit();
    }

    protected override void Continue()
    {
        while (_waiting.TryDequeue(out var pet))
        {
            if (MayJoin(pet))
            {
                _shown = [pet];
                _multiple.Active = false;
                PlayPetCollectSequence();
                return;
            }
        }

        base.Continue();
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

    private static bool IsComplete(PetConfig pet) => PetShortcuts.Save.GetPetUnlockStatus(pet.PetType) == PetUnlockStatus.Unlockable;

    /// <summary>The tutorial lets the player unlock the pet.</summary>
    private static bool MayJoin(PetConfig pet) => IsComplete(pet) && TutorialManager.Instance.ActiveTutorial == null;

    private void Equip()
    {
        PetShortcuts.Tab.TogglePetEquipped(_shown[0].PetType);
        Continue();
    }

    private void PlayPetCollectSequence()
    {
        var rarity = BestRarity;
        int rank = (int)BestRarity.Quality;
        bool isNew = _shown is [var single] && IsComplete(single);
        bool hasJoined = isNew && MayJoin(_shown[0]) && PetShortcuts.Save.TryUnlockPet(_shown[0].PetType);
        IsCracked = Ribbon.Active = true;
        var gain = hasJoined ? PetGain.InBestPlace(_shown[0].PetType) : default;
        bool isWorthEquipping = hasJoined && (gain.HasGain || PetShortcuts.Slots.TryGetEmptyPetSlot(out _));
        EquipButton.Caption = gain.Describe(isColored: false);
        EquipButton.Active = false; // until the pet is there, or a double click would equip the next one, too
        _egg.PlayCrackAnimation();
        Tween.KillAll(_glow);
        _glow.Color = rarity.Color;
        _glow.Alpha = 1;
        _rays.Alpha = 0.2f + 0.08f * rank;
        _flash.FadeTo(0, 0.3f + 0.15f * rank).From(1);
        _sparks.Emit(14 + 10 * rank, 600 + 90 * rank, rarity.Color);
        AudioManager.Instance.PlayAudio(rarity.Quality >= RarityQuality.Epic ? AudioTypes.LevelComplete : AudioTypes.CardAnimation);
        Ribbon.Show(rarity.UiColor, _shown.Count > 1 ? "EGGS FOUND!" : isNew ? "NEW PET!" : "EGG FOUND!");
        Ribbon.ScaleTo(1, 0.35f).From(Vector3.Zero).Ease(Ease.OutBack);
        _petsCollectSequence = _shown.Count == 1 ? _single.CollectAnimation(_shown[0], showsProgress: !hasJoined) : _multiple.CollectAnimation(_shown);
        _petsCollectSequence.OnComplete(() => (Hint.Active, EquipButton.Active) = (true, isWorthEquipping));
    }
}
