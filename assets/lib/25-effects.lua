-- Effects: what rises, falls and flies. Each function gives the components of a node; `node_with` adds them.
--
--   Particles = {
--     kind    steam: white puffs that grow as they rise; cloud: thick ones; water: thin streaks that fall;
--             sparks: bright bits that are thrown up and fall, as do stars and paper; glow: lights that swell and fade
--     rate    new ones a second; burst: so many at once, at the start
--     life    of one, in seconds
--     speed   upwards, in units a second (water: downwards)
--     size    of one
--     colour  or a list to pick from
--     spread  {x, y, z} around the node, in which they begin
--     loop, playOnAwake
--   }

local function particles(fields) return { Particles=fields } end

-- A node and the components of an effect.
function node_with(effect, node)
  for name, component in pairs(effect) do node[name] = component end
  return node
end

function steam(seconds, spread, rate)
  return particles{ kind="steam", rate=rate or 3, life=seconds or 2, speed=.6, size=.4, colour=colour "white",
    spread=spread or { .2, 0, .2 }, loop=true, playOnAwake=true }
end

-- Thick enough to change clothes in; it hides a person for the middle half of its time.
function cloud(seconds)
  return { at={ 0, .55, 0 }, Particles={ kind="cloud", burst=18, life=seconds, speed=.1, size=.32, colour={ "#ffffff", "#f4fbff", "#e9f5fb" },
    spread={ .24, .42, .24 }, loop=false, playOnAwake=true } }
end

function falling_water()
  return particles{ kind="water", rate=26, life=.5, speed=2.6, size=.1, colour="#d6f6ff", spread={ .1, 0, .07 }, loop=true, playOnAwake=true }
end

-- Thrown up once, when the code asks for it.
function sparks(count, colours)
  return particles{ kind="sparks", burst=count or 16, life=.8, speed=2.6, size=.09, colour=colours or { colour "yellow", colour "lamp", colour "orange" },
    spread={ .15, .1, .15 }, loop=false, playOnAwake=false }
end

-- Coloured lights that dance upwards: music, a film, a working speed-up.
function notes(colours, spread, rate)
  return particles{ kind="glow", rate=rate or 5, life=1.4, speed=.7, size=.14, colour=colours or { colour "rose", colour "yellow", colour "aqua" },
    spread=spread or { .5, .2, .5 }, loop=true, playOnAwake=true }
end

-- The same effect, but started and stopped by code.
function on_call(effect)
  effect.Particles.playOnAwake = false
  return effect
end
