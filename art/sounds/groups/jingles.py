"""Short tunes for results and rewards."""
from synth import jingle

SOUNDS = {
    'level_up': lambda: jingle(1.3, (9, 12), ('C5 E5 G5 C6', 'C5 E5 G5 C6+E6'), .085),
    'win': lambda: jingle(2.6, (61, 9, 47), ('G4+C5 G4+C5 G4+C5 . C5+E5 . D5+G5 . E5+G5+C6 . . .', 'G4 G4 G4 . C5 . D5 . E5 G5 C6 .', 'C3 . . . C3 . G2 . C3 . . .'), .125),
    'lose': lambda: jingle(2.0, (58, 12), ('E4 . D#4 . D4 . C#4 . .', 'E5 . D#5 . D5 . C#5 . .'), .17) * .6,  # its held chords sound louder than the other tunes
    'chest': lambda: jingle(1.6, (46, 9), ('C4 E4 G4 C5 E5 G5 C6 .', '. . . . . . . C5+E5+G5'), .07),
}
