/*
 * Identifies the pets by number, with Unset as the default zero.
 */
namespace Game.Pets;

public enum PetType
{
    Unset,
    Owl,
    Ghost,
    Drone,
    Drone02,
    Jellyfish,
    Bat,
    Ufo,
    Cat,
    Turtle,
    Dragon,
    Drone03,
    DroneSteampunk,
    DroneBrain,
    Octopus,
    Bee,
}
