using System.Numerics;

namespace Engine.Tests;

internal static class Bones
{
    /// <summary>Where an attachment to the bone would be drawn.</summary>
    public static Vector3 PositionOf(this ModelView view, string bone)
    {
        var model = view.Model!;
        var pose = new Vector4[model.BoneCount * 3];
        view.WritePose(model, pose);
        return view.Object.ToWorld(ModelView.JointTransform(model, pose, ModelView.IndexOf(model, bone)).Translation);
    }
}
