namespace Zyrel;

/// <summary>Pipes that blow steam: each by one of its plumes, or none.</summary>
public sealed class ZyrelPipelineSceneObject : Component
{
    public List<ZyrelPipelinePipe> pipes = [];

    public ZyrelPipelinePipe? GetPipe(string key) => pipes.Find(pipe => pipe.pipe == key);

    /// <summary>Lets one plume of a pipe blow and all its others not.</summary>
    public void SetPipeParticle(string key, int particleIndex) => GetPipe(key)?.SetParticle(particleIndex);
}

public sealed class ZyrelPipelinePipe
{
    [Id] public string pipe = "";
    public List<Particles> steamParticles = [];

    public void SetParticle(int index)
    {
        for (var i = 0; i < steamParticles.Count; i++)
            if (i == index) steamParticles[i].Play();
            else steamParticles[i].Stop();
    }
}
