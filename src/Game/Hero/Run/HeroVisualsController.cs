/*
 * Keeps a model view's clothes, weapon and set particle in step with the hero's equipped items.
 * RefreshAllItemSlots reads each slot's asset name, compares it with the one remembered in _worn
 * and calls Dress only on a difference. Dress rebuilds the attachments and reports a new weapon
 * through onWeaponChanged. Item events lead to the same refresh from OnCreated until OnDestroyed,
 * while the particle follows the active item set and is refreshed on its own event too.
 */
using Engine;

namespace Game.Hero;

/// <summary>Dresses a hero model, on the road or in a menu, in the equipped items, and follows their changes.</summary>
public sealed class HeroVisualsController(ModelView view, Action<HeroWeapon> onWeaponChanged) : SceneObject
{
    private static readonly HeroItemSlotType[] _slots = Enum.GetValues<HeroItemSlotType>();

    private readonly List<ModelAttachment> _clothes = [];
    private readonly string?[] _worn = new string?[_slots.Length];
    private HeroWeapon? _weapon;
    private ParticleSystem? _heroicSetParticle;

    public bool IsHeroicSetActive { get; private set; }

    public void RefreshAllItemSlots()
    {
        // Until the first Dress there is no weapon, so the first refresh dresses the hero even if
        // every slot is empty and nothing differs from the initial nulls.
        bool hasChanged = _weapon == null;
        for (int i = 0; i < _slots.Length; i++)
        {
            string? item = GetEquippedItemName(_slots[i]);
            hasChanged |= item != _worn[i];
            _worn[i] = item;
        }

        if (hasChanged)
        {
            Dress();
        }

        RefreshItemSetParticles();
    }

    protected override void OnCreated()
    {
        HeroItemController.OnHeroItemSlotChanged += OnSlotChanged;
        HeroItemV2Controller.OnHeroItemSlotChanged += OnSlotChanged;
        HeroItemSetController.OnItemSetStatusChanged += OnItemSetStatusChanged;
    }

    protected override void OnDestroyed()
    {
        // The events are static, so a handler left attached would keep this object reachable and
        // go on dressing a destroyed one.
        HeroItemController.OnHeroItemSlotChanged -= OnSlotChanged;
        HeroItemV2Controller.OnHeroItemSlotChanged -= OnSlotChanged;
        HeroItemSetController.OnItemSetStatusChanged -= OnItemSetStatusChanged;
    }

    private static string? GetEquippedItemName(HeroItemSlotType slot)
    {
        var manager = HeroManager.Instance;
        if (slot == HeroItemSlotType.Unequipped)
        {
            return null;
        }

        // The config picks which of the two inventories counts. An empty slot, or an item the
        // config doesn't find, gives null, which Dress skips.
        if (manager.UseItemSetsRemoteConfig.UseItemSets)
        {
            return manager.ItemV2SaveController.TryGetEquippedItemSavedData(slot, out var worn) ? manager.ItemConfig.GetItemV2(worn.Key)?.Asset : null;
        }

        return manager.ItemSaveController.TryGetEquippedItemSavedData(slot, out var saved) ? manager.ItemConfig.GetItem(saved.ItemKey)?.Asset : null;
    }

    private void Dress()
    {
        var looks = HeroLooks.Current;
        var weapon = looks.EmptyHands;
        _clothes.ForEach(attachment => view.Attachments.Remove(attachment));
        _clothes.Clear();
        foreach (string item in _worn.OfType<string>())
        {
            // An item without a weapon entry keeps the weapon found so far, so bare hands remain
            // if no item has one, and the later slot wins if two do.
            weapon = looks.Weapons.GetValueOrDefault(item, weapon);
            foreach (var (bone, model) in looks.Clothes.GetValueOrDefault(item) ?? [])
            {
                _clothes.Add(new ModelAttachment(Assets.Get<Model>(model), bone));
            }
        }

        view.Attachments.AddRange(_clothes);
        // Compares references, so a change of clothes alone doesn't arm the hero again.
        if (weapon != _weapon)
        {
            onWeaponChanged(_weapon = weapon);
        }
    }

    private void OnSlotChanged(HeroItemSlotChangeParams change) => OnSlotChanged(change.Status);

    private void OnSlotChanged(HeroItemV2SlotChangeParams change) => OnSlotChanged(change.Status);

    /// <summary>An item looks the same at every level and quality, and merging everything raises hundreds of level-ups.</summary>
    private void OnSlotChanged(HeroItemSlotChangeStatus status)
    {
        if (status != HeroItemSlotChangeStatus.LevelUp)
        {
            RefreshAllItemSlots();
        }
    }

    private void OnItemSetStatusChanged(HeroItemSet itemSet, bool status) => RefreshItemSetParticles();

    private void RefreshItemSetParticles()
    {
        IsHeroicSetActive = HeroManager.Instance.ItemSetController.TryGetActiveItemSet(out var set) && set.Name == HeroLooks.Current.HeroicSetName;
        if (IsHeroicSetActive)
        {
            _heroicSetParticle ??= Add(new ParticleSystem(HeroLooks.Current.HeroicSetParticle) { LocalPosition = new(0, 0.9f, 0) });
            _heroicSetParticle.Play();
        }
        else
        {
            _heroicSetParticle?.Stop();
        }
    }
}
