namespace Zyrel.Engine;

/// <summary>One turn of the game, from reading the devices to what is left behind. The order stands here and nowhere else.</summary>
public static class Frame
{
    private static bool isPastUpdates;

    public static long Number { get; private set; }

    /// <summary>What wakes now is updated first in this frame; from the updates on, only in the next one.</summary>
    internal static long NextUpdate => isPastUpdates ? Number + 1 : Number;

    /// <summary>Runs one frame. <paramref name="elapsed"/> is real time in seconds, <paramref name="input"/> what the devices say.</summary>
    public static void Run(double elapsed, InputFrame input)
    {
        Number++;
        isPastUpdates = false;
        Clock.Advance(elapsed);
        Input.Take(input);
        Canvas.FitAll();

        Background.Deliver();
        Scenes.CarryOutRequests();
        Starts.Run();

        for (var step = Clock.PhysicsStepsDue(); step > 0; step--)
        {
            UpdateList.Physics.Run();
            LooseBody.Step();
            Meetings.Tell();
            Routines.Resume(Resting.UntilPhysics);
        }

        isPastUpdates = true;
        UpdateList.Updates.Run(to: UpdateOrder.UIEvents);
        UIEvents.Dispatch();
        UpdateList.Updates.Run(from: UpdateOrder.UIEvents);

        Routines.Resume(Resting.UntilTime);
        UpdateList.Animations.Run();
        UpdateList.Cameras.Run();
        UpdateList.LateUpdates.Run();

        Starts.Run();
        Sound.Step();
        Selectable.RefreshAll();
        Layout.Run();
        Screen.Draw();

        Screen.TellFinished();
        Routines.Resume(Resting.UntilEndOfFrame);
        Endings.Run();
    }
}
