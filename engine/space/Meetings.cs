namespace Zyrel.Engine;

/// <summary>Knows which colliders touch, and tells both when that begins, goes on and ends.</summary>
/// <remarks>Only colliders that moved or changed are looked at, so a scene that stands still costs nothing.</remarks>
internal static class Meetings
{
    private static readonly List<Collider> watched = [];
    private static readonly List<Meeting> meetings = [];
    private static readonly List<Meeting> ended = [];

    private record struct Meeting(Collider One, Collider Other, bool IsTrigger, bool IsTold = false)
    {
        public readonly bool Is(Collider a, Collider b) => (One == a && Other == b) || (One == b && Other == a);
    }

    /// <summary>Has a collider looked at in the next physics step.</summary>
    public static void Watch(Collider collider)
    {
        if (collider.IsWatched) return;
        collider.IsWatched = true;
        watched.Add(collider);
    }

    public static void Tell()
    {
        FindEnded();
        FindNew();
        foreach (var collider in watched) collider.IsWatched = false;
        watched.Clear();

        foreach (var meeting in ended) Tell(meeting, Component.TriggerExit, Component.ContactExit);
        ended.Clear();
        for (var i = 0; i < meetings.Count; i++)
        {
            var meeting = meetings[i];
            // An earlier callback may have switched one of them off: then they never met.
            if (!meeting.One.IsActive || !meeting.Other.IsActive) continue;
            meetings[i] = meeting with { IsTold = true };
            if (meeting.IsTold) Tell(meeting, Component.TriggerStay, Component.ContactStay);
            else Tell(meeting, Component.TriggerEnter, Component.ContactEnter);
        }
    }

    private static void FindEnded()
    {
        var kept = 0;
        for (var i = 0; i < meetings.Count; i++)
        {
            var meeting = meetings[i];
            if (GoesOn(meeting)) meetings[kept++] = meeting;
            else if (meeting.IsTold) ended.Add(meeting);
        }
        meetings.RemoveRange(kept, meetings.Count - kept);
    }

    private static bool GoesOn(Meeting meeting)
    {
        var (one, other, isTrigger, _) = meeting;
        if (!one.IsActive || !other.IsActive || isTrigger != (one.IsTrigger || other.IsTrigger)) return false;
        if (!one.IsWatched && !other.IsWatched) return true;
        return (one.IsMover || other.IsMover) && one.Touches(other);
    }

    private static void FindNew()
    {
        foreach (var collider in watched)
        {
            if (!collider.IsActive) continue;
            foreach (var other in Space.All)
                if ((collider.IsMover || other.IsMover) && other.IsActive && other.Object != collider.Object
                    && collider.Touches(other) && !AreMet(collider, other))
                    meetings.Add(new(collider, other, collider.IsTrigger || other.IsTrigger));
        }
    }

    private static bool AreMet(Collider one, Collider other)
    {
        foreach (var meeting in meetings)
            if (meeting.Is(one, other)) return true;
        return false;
    }

    private static void Tell(Meeting meeting, Action<Component, Collider> ofTrigger, Action<Component, Collider> ofContact)
    {
        var callback = meeting.IsTrigger ? ofTrigger : ofContact;
        Tell(meeting.One, meeting.Other, callback);
        Tell(meeting.Other, meeting.One, callback);
    }

    private static void Tell(Collider collider, Collider other, Action<Component, Collider> callback)
    {
        var components = collider.Object.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i].IsActive) Guard.Run(components[i], other, callback);
    }
}
