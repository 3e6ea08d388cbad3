using System.Numerics;
using Engine;

namespace Game.Player;

/// <summary>A ring on the ground that makes a companion stand out beside a large crowd.</summary>
public sealed class CompanionRing : SceneObject
{
    private const float Height = 0.04f;

    private static readonly Color _heroColor = Color.FromHex("#FFC933");
    private static readonly Color _followerColor = Color.FromHex("#7DF05A");

    private CompanionRing(float scale, bool isHero)
    {
        float radius = (isHero ? 1.05f : 0.72f) / scale;
        LocalScale = new Vector3(radius, 1, radius);
        LocalPosition = new Vector3(0, Height / scale, 0);
        Components = [new ModelView { Model = Assets.Get<Model>("ring"), Tint = isHero ? _heroColor : _followerColor }];
    }

    /// <summary>Does nothing if the companion has its ring already.</summary>
    public static void Mark(ICompanion companion)
    {
        if (companion is SceneObject member && !member.Children.OfType<CompanionRing>().Any())
        {
            member.Add(new CompanionRing(member.LocalScale.X, companion.Place == CompanionPlace.Middle));
        }
    }
}
