using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>A weapon on a barrel, which the whole crowd takes up when it breaks.</summary>
public sealed class BattleWeaponGate : BarrelGate
{
    private const float WeaponSize = 4.4f;

    private WeaponDefinition Weapon => Era.WarriorTypeData.GetWarriorType(Level - 1).WeaponDefinition;

    public override void Init()
    {
        base.Init();
        var model = Assets.Get<Model>(Weapon.WeaponPrefab);
        float scale = WeaponSize / model.Bounds.Size.Length();
        var centre = model.Bounds.Min + model.Bounds.Size / 2;
        var view = new ModelView { Model = model, Overlay = Color.FromHex("#FFE14D").Fade(0.55f) };
        Top.Add(new SceneObject
        {
            Name = "Weapon",
            LocalPosition = new(0, WeaponSize * 0.35f, 0),
            LocalAngles = new(0, 60, 35),
            Components = [new RotateConstantly(new Vector3(0, 140, 0))],
            Children = [new SceneObject { LocalPosition = -centre * scale, LocalScale = new(scale), Components = [view] }],
        });
    }

    protected override void GivePrize() => Crowd.TryToUpgradeCrowdWeapon(Weapon, Level);
}
