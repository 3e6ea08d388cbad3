namespace Game.Data;

public enum CurrencyAction
{
    Increase = 0,
    Decrease = 1,
    Set = 2,
}
