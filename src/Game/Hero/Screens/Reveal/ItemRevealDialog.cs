/*
 * Adds the spotlight to the reveal scene and completes a running animation before closing, however
 * Exit is reached.
 */
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Presents new gear in violet light.</summary>
public abstract class ItemRevealDialog : RevealDialog
{
    protected ItemRevealDialog(UIColor color, string title)
        : base(color, title) => Scene.Add(new Kit.Spotlight(Kit.Spotlight.Violet));

    public override void Exit()
    {
        CompleteAnimation();
        base.Exit();
    }
}
