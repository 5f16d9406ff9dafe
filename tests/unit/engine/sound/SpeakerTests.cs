using SDL;
using static SDL.SDL3;

namespace Zyrel.Tests;

public unsafe class SpeakerTests
{
    /// <summary>A sound card that writes into a file stands in for one, and is missing as long as its folder is.</summary>
    [Fact]
    public void HeadphonesThatComeLaterAreHeard()
    {
        using var game = new TestGame();
        Clock.FixedStep = null;
        var folder = Directory.CreateTempSubdirectory().FullName;
        var card = Path.Combine(folder, "card");
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk"u8);
        SDL_SetHint("SDL_AUDIO_DISK_OUTPUT_FILE", Path.Combine(card, "sound"));
        var told = 0;
        Sound.DeviceChanged += Count;
        try
        {
            Sound.Open();
            var begin = Sound.Time;
            game.RunSeconds(0.2);
            Assert.False(Speaker.IsOpen);
            Assert.True(Sound.Time > begin + 0.1, "the clock stands still");

            Directory.CreateDirectory(card);
            SDL_Event news = default;
            news.adevice.type = SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED;
            SDL_PushEvent(&news);
            game.Run();
            Assert.Equal((true, 1), (Speaker.IsOpen, told));
        }
        finally
        {
            Sound.DeviceChanged -= Count;
            Sound.Close();
            SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
            Directory.Delete(folder, recursive: true);
        }

        void Count() => told++;
    }
}
