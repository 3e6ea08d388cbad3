using System.Diagnostics.CodeAnalysis;
using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>More of <see cref="AddressableController"/>.</summary>
public static class AddressableExtras
{
    extension(AddressableController controller)
    {
        /// <summary>Loads all assets with the label and never releases them.</summary>
        public static IEnumerator<Wait> LoadAssets(string label)
        {
            VaskLogger.Log("Loading started for objects labeled as: " + label, LogCategoryType.Addressable);
            yield return Wait.For(Assets.LoadLabel(label), onError: static error => VaskLogger.Log(error.Message, LogCategoryType.Addressable));
            VaskLogger.Log("Loaded objects labeled as: " + label, LogCategoryType.Addressable);
        }

        /// <summary>Instantiates the model and returns its T component. Destroys the instance if it has none.</summary>
        public bool TryInstantiateAsset<T>(string model, SceneObject parent, [NotNullWhen(true)] out T? part)
            where T : class
        {
            part = null;
            if (controller.TryInstantiateAsset(model, parent, out var instance) && (part = instance.Find<T>()) == null)
            {
                instance.Destroy();
            }

            return part != null;
        }
    }
}
