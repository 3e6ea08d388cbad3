namespace Game.Champions;

public enum ChampionType
{
    None,
    Viking,
    Magician,
    Cowboy,
    Archer,
    Jungle,
    Futuristic,
    Egypt,
    Mafia,
    Robot,
    Ninja,
    Space,
    Pirate,
    Ice,
}
