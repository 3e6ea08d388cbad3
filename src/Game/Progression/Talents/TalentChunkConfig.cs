namespace Game.Progression;

/// <summary>A section of the tree: one talent on top of three rows of up to two.</summary>
public sealed class TalentChunkConfig
{
    public const int RowCount = 4, RowWidth = 2;

    public List<TalentConfig> Talents = [];

    /// <summary>Places each talent below its prerequisites within the chunk. Talents that don't fit are left out.</summary>
    public List<List<TalentConfig>> SortTalentConfigByGroups()
    {
        var pending = Talents.ToDictionary(static talent => talent, talent => Talents.Count(talent.Requires));
        List<List<TalentConfig>> rows = [[.. Talents.Take(1)]];
        var queue = new Queue<TalentConfig>(rows[0]);
        while (rows.Count < RowCount)
        {
            List<TalentConfig> next = [];
            while (next.Count < RowWidth && queue.TryDequeue(out var current))
            {
                next.AddRange(Talents.Where(talent => talent.Requires(current) && --pending[talent] == 0));
            }

            rows.Add([.. next.Take(RowWidth)]);
            next.ForEach(queue.Enqueue);
        }

        return rows;
    }
}
