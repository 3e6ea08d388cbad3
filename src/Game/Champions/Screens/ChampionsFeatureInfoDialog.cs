/*
 * Explains the champions feature in four captioned pictures, from collecting tokens to learning
 * skills, and leaves all behaviour to the base dialog.
 */
using Game.Data;
using Game.Ui;

namespace Game.Champions.Screens;

public sealed class ChampionsFeatureInfoDialog() : AlternatingFeatureInfoDialog(
    "CHAMPIONS",
    UIColor.Purple,
    new("Collect tokens in the pass, the tower and the mine", "champion_unlock_token"),
    new("Unlock a champion and put it in a slot", "viking"),
    new("It casts its skill in every run", "skill_magician_1"),
    new("Level it up with shards to learn new skills", "shard_viking"));
