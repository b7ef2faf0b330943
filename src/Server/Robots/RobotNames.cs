/*
 * Makes up a nickname by drawing a word from each list and then one of six styles. Names may
 * repeat, so RobotRoster draws again until it has enough different ones. It shares its generator
 * with the other traits, so a change to a list's length or to the number of draws alters the
 * robots of a given seed.
 */
namespace Server.Robots;

/// <summary>Nicknames in the styles that people choose.</summary>
public static class RobotNames
{
    private static readonly string[] Moods =
    [
        "Sleepy", "Mighty", "Tiny", "Grumpy", "Jolly", "Sneaky", "Fuzzy", "Turbo", "Wobbly", "Captain", "Lucky", "Salty", "Cosmic", "Dizzy",
        "Crispy", "Minty", "Rusty", "Sunny", "Big", "Lazy", "Lady", "Sir", "Mega", "Soggy", "Spicy", "Humble", "Neon", "Auntie",
    ];

    private static readonly string[] Things =
    [
        "Waffle", "Stomp", "Pickle", "Noodle", "Biscuit", "Rumble", "Mochi", "Pebble", "Turnip", "Badger", "Muffin", "Quake", "Otter",
        "Teapot", "Gecko", "Pudding", "Brick", "Mango", "Walrus", "Sprout", "Donut", "Comet", "Taco", "Llama", "Boots", "Panda", "Kiwi",
    ];

    private static readonly string[] People =
    [
        "Mia", "Noah", "Yuki", "Jisoo", "Mateo", "Freya", "Omar", "Lena", "Kenji", "Ines", "Theo", "Priya", "Hugo", "Mei", "Sven", "Zara",
        "Luca", "Hana", "Tariq", "Nico", "Olga", "Minho", "Ada", "Ravi", "Bea", "Finn", "Sora", "Kofi", "Elsa", "Wei",
    ];

    public static string Next(Random random)
    {
        // All three words are drawn before the style is known, even those it leaves out.
        var (mood, thing, person) = (One(Moods), One(Things), One(People));
        // The arms are tried in order, so each bound covers only what is left: 0 to 3 give
        // "SleepyWaffle", 4 and 5 a person with a number from 2 to 99.
        return random.Next(10) switch
        {
            < 4 => mood + thing,
            < 6 => $"{person}{random.Next(2, 100)}",
            < 7 => $"{mood} {person}",
            < 8 => $"{person}_{thing}".ToLowerInvariant(),
            < 9 => $"{thing}{random.Next(100, 1000)}",
            _ => $"Player_{random.Next(100_000, 1_000_000)}",
        };

        string One(string[] words) => words[random.Next(words.Length)];
    }
}
