/*
 * Renders the hero on a single turnable pedestal into a stage image. HeroVisualsController
 * refreshes the item slots and calls back into Arm with the weapon, which swaps both the body
 * model and the attached weapon. Setup and each switch to rendering trigger such a refresh.
 */
using Engine;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>The hero on a pedestal, in the equipped items of either generation. The player can turn him.</summary>
public sealed class HeroModelToRawTextureRenderer : ModelToRawTextureRenderer
{
    private const float HeroHeight = 1.95f;

    private readonly Pedestal _pedestal;
    private readonly HeroVisualsController _visuals;
    private ModelAttachment? _weapon;

    /// <param name="aspect">The picture's width divided by its height.</param>
    public HeroModelToRawTextureRenderer(float aspect = 1)
    {
        _pedestal = AddPedestals(1, aspect)[0];
        _visuals = _pedestal.Add(new HeroVisualsController(_pedestal.View, Arm));
    }

    public override void Setup(StageImage targetRawImage)
    {
        base.Setup(targetRawImage);
        targetRawImage.GetOrAdd<DisplayRotator>().Setup(_pedestal.Turntable);
        _visuals.RefreshAllItemSlots();
    }

    public override void ToggleRendering(bool status)
    {
        base.ToggleRendering(status);
        if (status)
        {
            // Catches up with items that changed while the picture was switched off.
            _visuals.RefreshAllItemSlots();
        }
    }

    public void Init() => ToggleRendering(true);

    public void Cheer() => _pedestal.Play("cheer");

    private void Arm(HeroWeapon weapon)
    {
        // Takes off the weapon of the last call, or else the old and the new one would both stay
        // attached.
        _pedestal.View.Attachments.RemoveAll(attachment => attachment == _weapon);
        _pedestal.Show(Assets.Get<Model>(weapon.Body), HeroHeight);
        _weapon = weapon.Definition.AttachTo(_pedestal.View);
    }
}
