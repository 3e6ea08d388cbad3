namespace Game.Tools;

/// <summary>
/// Content rules that loading a table can't verify, such as ranges and references between files.
/// Implementations in this assembly are found by reflection.
/// </summary>
internal interface IContentRules
{
    /// <returns>One message per error, naming the file and the field.</returns>
    IEnumerable<string> Check();
}
