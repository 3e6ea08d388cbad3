using System.Numerics;
using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>Pets on a row of platforms, slot 0 in the middle. Models are loaded when they are asked for.</summary>
public class PetsToRawTextureRenderer : ModelToRawTextureRenderer
{
    private const float TweenDuration = 0.3f, WalkerHeight = 2.1f, FlyerHeight = 1.65f, Hover = 0.45f;

    private readonly List<Pedestal> _platforms;
    private readonly PetType[] _shown;

    /// <param name="aspect">The picture's width divided by its height.</param>
    public PetsToRawTextureRenderer(int slots, float aspect)
    {
        var row = AddPedestals(slots, aspect);
        var order = ListUtils.GetMiddleFirstAlternatingOrder(slots).ToList();
        _platforms = [.. Enumerable.Range(0, slots).Select(slot => row[order.IndexOf(slot)])];
        _shown = new PetType[slots];
    }

    /// <summary>By slot.</summary>
    public IReadOnlyList<Pedestal> Platforms => _platforms;

    public void DisplayPet(PetType petType, int slot = 0)
    {
        if (slot < _shown.Length && PetsManager.Instance.Config.TryGetPetConfig(petType, out var pet))
        {
            _shown[slot] = petType;
            RunWhileAlive(LoadAndShow(pet, slot));
        }
    }

    public void TryHidePet(PetType petType)
    {
        if (Array.IndexOf(_shown, petType) is >= 0 and var slot)
        {
            _shown[slot] = PetType.Unset;
            _platforms[slot].Turntable.ScaleTo(0, TweenDuration).Ease(Ease.InBack).OnComplete(_platforms[slot].Clear);
        }
    }

    /// <summary>Empties the platforms at once, so that the models can be unloaded.</summary>
    public void ReleasePetObjects()
    {
        Array.Clear(_shown);
        _platforms.ForEach(static platform => platform.Clear());
    }

    public void SetLowResolution() => OverrideCameraRectComponents(CameraRectComponents.LowResolution);

    public void SetHighResolution() => OverrideCameraRectComponents(CameraRectComponents.Full);

    private IEnumerator<Wait> LoadAndShow(PetConfig pet, int slot)
    {
        yield return Wait.For(PetsManager.Instance.AddressableController.TryLoadAsset(pet.ModelAsset));

        // A slow load must not show over a newer pet.
        if (_shown[slot] == pet.PetType && Assets.IsLoaded<Model>(pet.ModelAsset))
        {
            var platform = _platforms[slot];
            Tween.KillAll(platform.Turntable);
            platform.Turntable.LocalScale = Vector3.One;
            platform.Show(Assets.Get<Model>(pet.ModelAsset), pet.IsFlying ? FlyerHeight : WalkerHeight, pet.IsFlying ? Hover : 0);
        }
    }
}
