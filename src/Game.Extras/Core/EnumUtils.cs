namespace Game.Extras;

public static class EnumUtils
{
    /// <summary>Returns true if the two flag values share a bit.</summary>
    /// <exception cref="ArgumentException">The values are of different enum types.</exception>
    public static bool HasAnyFlag(Enum flag, Enum checkFlag)
    {
        if (flag == null || checkFlag == null)
        {
            throw new ArgumentNullException(flag == null ? nameof(flag) : nameof(checkFlag), "Arguments cannot be null.");
        }

        return flag.GetType() == checkFlag.GetType()
            ? (Convert.ToInt32(flag) & Convert.ToInt32(checkFlag)) != 0
            : throw new ArgumentException("Both flags must be of the same enum type.");
    }
}
