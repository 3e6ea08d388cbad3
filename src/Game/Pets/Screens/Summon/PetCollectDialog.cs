/*
 * Runs a summon reveal in two phases, told apart by IsCracked. Init turns the pet types into
 * configs and starts PetsCollectRoutine, which spawns and shakes the egg and then calls
 * PlayPetCollectSequence; CompleteAnimation can cut the wait short and call the same method. That
 * method cracks the egg and has the single or the multiple container build the sequence, which is
 * kept so that it can be completed or killed. If no configs are found, the reveal does not start.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>An egg rises, shakes and cracks, and the summoned pets come out. A tap cracks it, finishes the reveal or closes the dialog.</summary>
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
        Hint.Position = new(0, -732); // where neither the menu nor the summon buttons lie behind it
        Scene.Add(new Element { Children = [_rays, _glow, new Kit.Stage(_egg, 960, 960) { Position = _eggPosition }, _single, _multiple, _flash, _sparks] });
    }

    public Button BackgroundRaycaster => ExitButton!;

    public bool IsCracked { get; private set; }

    /// <summary>
    /// IsCracked is tested first because, until the crack, the sequence may be unset or left from
    /// an earlier reveal.
    /// </summary>
    public override bool IsAnimationPlaying => !IsCracked || !_petsCollectSequence.IsDone;

    /// <summary>
    /// MaxBy gives null for an empty list, so read this only after Init has found at least one pet.
    /// </summary>
    private Rarity BestRarity => _pets.MaxBy(static pet => pet.RarityQuality)!.Rarity;

    public void Init(List<PetType> collectedPets)
    {
        _pets = [.. PetShortcuts.Config.GetConfigs(collectedPets)];
        if (_pets.Count > 0)
        {
            Init();
            // Both containers are hidden, as the one that is needed activates itself in
            // CollectAnimation. The hint comes back when the sequence completes.
            IsCracked = _single.Active = _multiple.Active = Ribbon.Active = Hint.Active = false;
            // A routine still waiting from an earlier Init would otherwise crack the new egg too
            // soon.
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

    /// <summary>
    /// Skips one phase per call: before the crack it starts the reveal at once, after it the reveal
    /// jumps to its end.
    /// </summary>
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
        // Spawn and shake together last EggSeconds, so a longer spawn shortens the shake.
        const float ShakeSeconds = EggSeconds - PetEggToRawTextureRenderer.SpawnSeconds;
        // A tween left on the glow from an earlier reveal would overwrite the white start.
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

    private void PlayPetCollectSequence()
    {
        var rarity = BestRarity;
        // The crack grows with the best rarity: a rank of 2 gives rays at 0.36, a flash of 0.6 s
        // and 34 sparks.
        int rank = (int)BestRarity.Quality;
        IsCracked = true;
        _egg.PlayCrackAnimation();
        // After a skip the shake's colour and fade tweens are still running, so they are stopped
        // and their end values set directly.
        Tween.KillAll(_glow);
        _glow.Color = rarity.Color;
        _glow.Alpha = 1;
        _rays.Alpha = 0.2f + 0.08f * rank;
        _flash.FadeTo(0, 0.3f + 0.15f * rank).From(1);
        _sparks.Emit(14 + 10 * rank, 600 + 90 * rank, rarity.Color);
        AudioManager.Instance.PlayAudio(rarity.Quality >= RarityQuality.Epic ? AudioTypes.LevelComplete : AudioTypes.CardAnimation);
        _petsCollectSequence = (_pets.Count == 1 ? _single.CollectAnimation(_pets[0]) : _multiple.CollectAnimation(_pets)).OnComplete(() => Hint.Active = true);
    }
}
