namespace Game.Levels;

/// <summary>A road object that pays coins.</summary>
internal interface ICoinHolder
{
    /// <param name="value">What each of the level file's coins is worth in this run.</param>
    void SetCoinValue(float value);
}
