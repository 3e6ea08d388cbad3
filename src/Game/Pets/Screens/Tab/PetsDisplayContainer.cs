/*
 * Joins the rendered row of equipped pets with a flat button for each platform. The constructor
 * builds and frames the renderer, then projects the platforms to find where the buttons go.
 * Refresh compares the equipped pets with _shown, the record of the last refresh, to hide the ones
 * that left; then it displays the current ones and updates the buttons, damage and card time.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>The equipped pets on their platforms, with their total damage and the monthly card's time.</summary>
public sealed class PetsDisplayContainer : Kit.Showcase
{
    public const float Width = 1032, Height = 500;

    private const float StageHeight = 440;

    private readonly StatInfoLabelButton _totalDamage = new StatInfoLabelButton().At(14, 18, 560, 80);
    private readonly Kit.Countdown _cardTime = new(size: 30) { HasSmallCapitals = true };
    private readonly Kit.IconButton _cardButton = new("pet_card", 76);
    /// <summary>
    /// Its length, the most pets that can be equipped, also sets the number of platforms and
    /// buttons.
    /// </summary>
    private readonly PetType[] _shown = new PetType[PetShortcuts.Config.MaximumEquippedPetCount];

    public PetsDisplayContainer(PetsTab tab)
        : base(Width, Height)
    {
        TextureRenderer = new(_shown.Length, Width / StageHeight);
        TextureRenderer.Frame(3.5f, 1.2f); // leaves room for the labels above the pets
        // The stage takes no hits, so taps are left to the slot buttons.
        Add(new Kit.Stage(TextureRenderer, Width, StageHeight) { Position = new(0, -6), HitTest = HitTestMode.None });
        for (int slot = 0; slot < _shown.Length; slot++)
        {
            // The projected position is scaled by half the stage, so (0.5, 0) becomes (258, 0). It
            // depends on the framing above, which must come first.
            var foot = TextureRenderer.Project(TextureRenderer.Platforms[slot].LocalPosition, Width / StageHeight) * new Vector2(Width, StageHeight) / 2;
            SlotButtons.Add(Add(new PetSlotButton(tab, slot) { Position = foot + new Vector2(0, 84) }));
        }

        Add(_totalDamage).Setup(
            StatType.Damage, StatSourceFlag.Pets, _ => tab.GetCoveringDialog<PetsStatsInfoDialog>().Init(),
            static _ => PetShortcuts.Config.GetTotalEquippedPetsBaseDamage(PetShortcuts.Save, PetShortcuts.Slots));
        Add(new Kit.IconButton("help") { OnClick = () => tab.GetCoveringDialog<PetsFeatureInfoDialog>().Init() }.At(Width - 104, 18, 82, 82));
        Add(_cardButton.CenterAt(Width - 320, 58)).Clicked += tab.OpenPetMonthlyCardDialog;
        _cardButton.Add(_cardTime).Size = new(150, 44);
        _cardTime.Position = new(125, 0);
    }

    public PetsToRawTextureRenderer TextureRenderer { get; }

    /// <summary>By slot.</summary>
    public List<PetSlotButton> SlotButtons { get; } = [];

    public void Refresh()
    {
        var equipped = PetShortcuts.Slots.GetEquippedPets();
        // Has to run before _shown is overwritten, as the old record is what tells which pets have
        // left.
        foreach (var pet in _shown.Except(equipped.Select(static entry => entry.Pet)))
        {
            TextureRenderer.TryHidePet(pet);
        }

        // The loop below writes only the equipped slots, so an emptied slot would keep its old pet
        // without this.
        Array.Clear(_shown);
        foreach (var (slot, pet) in equipped)
        {
            _shown[slot] = pet;
            TextureRenderer.DisplayPet(pet, slot);
        }

        SlotButtons.ForEach(static button => button.RefreshView());
        _totalDamage.RefreshValue();
        _cardButton.Active = PetShortcuts.Card.IsPetMonthlyCardActive;
        _cardTime.CountFor(PetShortcuts.Card.GetTimeLeftToExpireMonthlyCard());
    }

    protected override void OnCreated() => _totalDamage.Init();
}
