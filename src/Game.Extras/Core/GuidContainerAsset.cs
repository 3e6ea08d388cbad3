using Game.Core;

namespace Game.Extras;

/// <summary>Base class for tables whose entries are identified by a <see cref="SerializableGuid"/>.</summary>
public abstract class GuidContainerAsset;
