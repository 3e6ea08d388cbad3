namespace Game.Core;

/// <summary>Keeps the result of a calculation until what it depends on changes.</summary>
public sealed class LastResult<TInput, TResult>(Func<TInput, TResult> calculate)
    where TInput : IEquatable<TInput>
{
    private TInput? _input;
    private TResult? _result;
    private bool _hasResult;

    public TResult For(TInput input)
    {
        if (!_hasResult || !input.Equals(_input))
        {
            (_input, _result, _hasResult) = (input, calculate(input), true);
        }

        return _result!;
    }
}
