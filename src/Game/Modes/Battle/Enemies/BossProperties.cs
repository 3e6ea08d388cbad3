using Engine;
using Game.Data;
using Game.Levels;

namespace Game.Modes;

/// <summary>A battle boss's name, body and clips.</summary>
public sealed class BossProperties
{
    public string Name = "";

    /// <summary>The boss has the body of this era's boss, and its best weapon.</summary>
    public EraType EraType;
    public string IdleClip = "idle", RunningClip = "run", AttackClip = "attack", DieClip = "die";

    public Model Model => Assets.Get<Model>(Theme.Boss);

    private EraTheme Theme => GameContent.Current.Timelines.GetEraByType(EraType).Theme;

    public void Arm(ModelView view)
    {
        view.Attachments.Clear();
        Theme.Weapons[^1].AttachTo(view);
    }
}
