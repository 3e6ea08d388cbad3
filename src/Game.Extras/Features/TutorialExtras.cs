using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Game.Data;
using Game.Tutorials;

namespace Game.Extras;

/// <summary>More of <see cref="TutorialManager"/>.</summary>
public static class TutorialExtras
{
    extension(TutorialManager manager)
    {
        public bool TryGetTutorial(TutorialType tutorialType, [NotNullWhen(true)] out BaseTutorial? tutorial)
        {
            tutorial = manager.RegisteredTutorials.FirstOrDefault(candidate => candidate.TutorialType == tutorialType);
            return tutorial != null;
        }

        /// <returns><see cref="TutorialType.None"/> if no tutorial is running.</returns>
        public TutorialType GetActiveTutorial(out BaseTutorial? tutorial)
        {
            tutorial = manager.ActiveTutorial;
            return tutorial?.TutorialType ?? TutorialType.None;
        }

        /// <param name="position">In canvas coordinates.</param>
        public void EnableTutorialHandImage(Vector2 position) => manager.Overlay.HandImage.PointAt(position);

        public void DisableTutorialHandImage() => manager.Overlay.HandImage.Hide();
    }
}
