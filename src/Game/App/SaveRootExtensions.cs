/*
 * Casts the data manager's root to VaskDB, which CreateManagers' factory creates.
 */
using Game.Data;

namespace Game.App;

public static class SaveRootExtensions
{
    extension(DataManager data)
    {
        public VaskDB VaskDB => (VaskDB)data.Root;
    }
}
